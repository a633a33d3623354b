import {edition} from '@app/runtime/edition/edition'
import {settings} from '@app/runtime/edition/settings'
import {inspections} from '@app/workbench/cloud/planstore/data/devices'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, render, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {InspectionReportCard} from './InspectionReportCard'
import {MemberAvatar} from './MemberAvatar'

const hostImageMock = vi.hoisted(() => vi.fn<(props: {onLoad?: () => void}) => null>(() => null))
// Use the native `HostImage` with a mocked view of the host app, because the browser version is undefined.
vi.mock('@app/services/ui/HostImage', () => {
  edition.config.pictureView = 'HostPicture'
  return import('@app/services/ui/HostImage.ts')
})
vi.mock('react-native', async load => ({
  ...(await load<object>()),
  UIManager: {getViewManagerConfig: (name: string) => name === 'HostPicture'},
  requireNativeComponent: () => hostImageMock,
}))

const salt = {userKeySalt: settings.avatarSalt}
const avatarSource = {sequenceUrls: ['face.png']}
const key = {deviceID: 'd1', key: 'key of d1', devicePWD: 'key of d1'}
const uri = expect.stringContaining('camera')

test.each([
  ['android', {cloudSource: {...avatarSource, ...salt}}, {cloudSource: {uri, ...key}}],
  ['ios', {source: {...avatarSource, deCode: salt}}, {source: {uri, deCode: key}}],
] as const)("shows avatars and snapshots with the host app's native view on %s", async (system, avatar, snapshot) => {
  simulatePhone({system})
  const {container} = render(<MemberAvatar url="face.png" />)
  const {onLoad, ...handed} = hostImageMock.mock.lastCall?.[0] ?? {}
  expect(handed).toEqual({...avatar, resizeMode: 'cover', style: expect.anything()})
  const layers = () => container.firstElementChild?.childElementCount
  expect(layers(), 'a plain head lies over it until it has loaded').toBe(2)
  act(() => onLoad?.())
  expect(layers()).toBe(1)

  const card = {title: '', describe: '', elementId: 'card', image: {uri: ''}, onPress() {}}
  render(<InspectionReportCard {...card} deviceInfo={{deviceId: 'd1'}} inspectionData={inspections.d1?.(Date.now())} />)
  await waitFor(() => expect(hostImageMock.mock.lastCall?.[0]).toMatchObject(snapshot))
})
