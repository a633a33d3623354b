import {expect, test} from 'vitest'
import type {Device} from '../types'
import {type CameraPage, getIncompleteCameraIds, mergeCameraPages} from './mergeCameraPages'

const camera = (deviceId: string): Device => ({deviceId, channelId: '0'})
const lens = (deviceId: string, channelId: string): Device => ({deviceId, channelId, isMultiCamera: 'true'})
const page = (...rows: Device[]): CameraPage => ({rows, incompleteIds: getIncompleteCameraIds(rows)})
const backwards = (cameras: Device[]) => [...cameras].reverse()

const [a, b, c] = [camera('a'), camera('b'), camera('c')]
const [twin0, twin1] = [lens('twin', '0'), lens('twin', '1')]

test.each<[string, CameraPage[], boolean, string[]]>([
  ['sorts each page by itself', [page(a, b), page(c)], false, ['b', 'a', 'c']],
  ['holds back a last camera that may have more lenses on the next page', [page(a, twin0)], true, ['a']],
  ['shows both lenses once the next page has loaded', [page(a, twin0), page(twin1, b)], true, ['twin:01', 'a', 'b']],
  ['shows a camera with a single lens if there is no next page', [page(a, twin0)], false, ['twin:0', 'a']],
  ['adds a lens from a later page to its row', [page(twin0, a), page(b, twin1, c)], false, ['a', 'twin:01', 'c', 'b']],
  ['lists a camera only once if it moved to the next page meanwhile', [page(a, b), page(b, c)], false, ['b', 'a', 'c']],
  [
    'keeps the order of cached cameras and adds their other lenses',
    [{rows: [a, {...twin0, channels: [twin0]}, b], incompleteIds: [], isCached: true}, page(twin1)],
    false,
    ['a', 'twin:01', 'b'],
  ],
])('%s', (_case, pages, hasNext, expected) => {
  const rows = mergeCameraPages(pages, hasNext, backwards)
  const names = rows.map(({deviceId, channels}) =>
    [deviceId, channels?.map(({channelId}) => channelId).join('')].filter(Boolean).join(':'),
  )
  expect(names).toEqual(expected)
})
