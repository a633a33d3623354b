import {expect, test} from 'vitest'
import type {Device} from '../types'
import {type CameraPage, cameraRows, lastCameras} from './cameraRows'

const camera = (deviceId: string): Device => ({deviceId, channelId: '0'})
const lens = (deviceId: string, channelId: string): Device => ({deviceId, channelId, isMultiCamera: 'true'})
const page = (...rows: Device[]): CameraPage => ({rows, open: lastCameras(rows)})
const backwards = (cameras: Device[]) => [...cameras].reverse()

const [a, b, c] = [camera('a'), camera('b'), camera('c')]
const [twin0, twin1] = [lens('twin', '0'), lens('twin', '1')]

test.each<[string, CameraPage[], boolean, string[]]>([
  ['each page has its own order', [page(a, b), page(c)], false, ['b', 'a', 'c']],
  ['a lens at the end waits for the next page', [page(a, twin0)], true, ['a']],
  ['which brings the other one', [page(a, twin0), page(twin1, b)], true, ['twin:01', 'a', 'b']],
  ['or there is none', [page(a, twin0)], false, ['twin:0', 'a']],
  ['a lens that comes late joins its camera', [page(twin0, a), page(b, twin1, c)], false, ['a', 'twin:01', 'c', 'b']],
  ['a camera that moved to the next page meanwhile stands once', [page(a, b), page(b, c)], false, ['b', 'a', 'c']],
  [
    'cameras of the last time stand as they stood, and get their other lenses',
    [{rows: [a, {...twin0, channels: [twin0]}, b], open: [], isKept: true}, page(twin1)],
    false,
    ['a', 'twin:01', 'b'],
  ],
])('%s', (_case, pages, hasNext, expected) => {
  const rows = cameraRows(pages, hasNext, backwards)
  const names = rows.map(({deviceId, channels}) =>
    [deviceId, channels?.map(({channelId}) => channelId).join('')].filter(Boolean).join(':'),
  )
  expect(names).toEqual(expected)
})
