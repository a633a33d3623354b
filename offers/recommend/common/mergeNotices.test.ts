import {expect, test} from 'vitest'
import {mergeNotices} from './mergeNotices'
import {createOfferLoadState} from './offerLoadReducer'

const camera = {deviceId: 'a', channelId: '0', productId: ''}
const otherCamera = {...camera, deviceId: 'b'}
const noCamera = {...camera, deviceId: ''}
const load = createOfferLoadState(camera)

test('changes the camera even if a refresh notice follows', () => {
  const notices = [{camera: otherCamera, show: true}, {show: true}]
  expect(mergeNotices(notices, load)).toMatchObject({action: 'change', camera: otherCamera})
})

test.each([
  ['the host switched to another camera and back', [otherCamera, camera]],
  ['the new camera has no device ID', [noCamera]],
])('only refreshes if %s', (_case, cameras) => {
  const notices = cameras.map(camera => ({camera, show: true}))
  expect(mergeNotices(notices, load)).toMatchObject({action: 'refresh', camera})
})

test('the last notice decides whether the view is shown', () => {
  expect(mergeNotices([{show: false}, {show: true}], load).show).toBe(true)
  expect(mergeNotices([{show: true}, {show: false}], load).show).toBe(false)
})
