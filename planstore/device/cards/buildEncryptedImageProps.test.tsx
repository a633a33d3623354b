import {settings} from '@app/runtime/edition/settings'
import {session} from '@app/runtime/session'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {beforeEach, describe, expect, test, vi} from 'vitest'
import {InspectionReportCard} from './InspectionReportCard'
import {MemberAvatar} from './MemberAvatar'

/** Replaces the host app's native view that decrypts images, because the simulated phone lacks it. */
const NativeView = vi.hoisted(() => vi.fn((props: {onLoad?(): void}) => <img alt="Decrypted" onLoad={props.onLoad} />))
vi.mock('@app/services/ui/HostImage', () => ({HostImage: NativeView}))

beforeEach(() => {
  NativeView.mockClear()
  Object.assign(session, {userId: 'robin', frontResourceHost: 'images.example'})
})

const userKeySalt = `robin${settings.avatarSalt}`
const {deviceId} = sampleCameras.frontDoor
const key = `key of ${deviceId}`
/** Key that the simulated host returns for the camera. The native view receives it in two fields. */
const cameraKey = {deviceID: deviceId, key, devicePWD: key}

// Tests `buildEncryptedImageProps` through the two components that use it.
describe.each([
  [
    'android',
    {
      avatar: {cloudSource: {sequenceUrls: ['face.png'], userKeySalt}},
      snapshot: {cloudSource: {uri: 'snapshot.png', ...cameraKey}},
    },
  ],
  [
    'ios',
    {
      avatar: {source: {sequenceUrls: ['face.png'], deCode: {userKeySalt}}},
      snapshot: {source: {uri: 'snapshot.png', deCode: cameraKey}},
    },
  ],
] as const)('on %s', (system, {avatar, snapshot}) => {
  beforeEach(() => void simulatePhone({system}))

  test("the native view receives an avatar with the user's salt", () => {
    render(<MemberAvatar url="face.png" />)
    expect(NativeView.mock.lastCall?.[0]).toEqual({
      ...avatar,
      resizeMode: 'cover',
      style: expect.anything(),
      onLoad: expect.any(Function),
    })
  })

  test("the native view receives a snapshot with its camera's key", async () => {
    const inspection = {time: Date.now(), inspectionResult: 'normal', imgUrl: 'snapshot.png'}
    render(
      <InspectionReportCard
        title="Inspection"
        describe="No report yet"
        image={{uri: 'icon.png'}}
        elementId="inspection"
        deviceInfo={{deviceId}}
        inspectionData={{reportList: [inspection]}}
        onPress={() => {}}
      />,
    )
    await waitFor(() => expect(NativeView.mock.lastCall?.[0]).toMatchObject(snapshot))
  })
})

test('a placeholder covers an avatar until it has loaded', () => {
  const queryPlaceholder = () => screen.queryByRole('presentation')
  simulatePhone()
  render(<MemberAvatar url="face.png" />)
  expect(queryPlaceholder()).not.toBeNull()
  fireEvent.load(screen.getByAltText('Decrypted'))
  expect(queryPlaceholder()).toBeNull()
})
