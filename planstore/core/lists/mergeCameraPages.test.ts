import {expect, test} from 'vitest'
import type {Device} from '../types'
import {type CameraPage, getCameraIdsToHoldBack, mergeCameraPages} from './mergeCameraPages'

const a: Device = {deviceId: 'a', channelId: '0'}
const b: Device = {deviceId: 'b', channelId: '0'}
const c: Device = {deviceId: 'c', channelId: '0'}
/** The two lenses of one camera. */
const twin0: Device = {deviceId: 'twin', channelId: '0', isMultiCamera: 'true'}
const twin1: Device = {deviceId: 'twin', channelId: '1', isMultiCamera: 'true'}

const page = (...rows: Device[]): CameraPage => ({rows, idsToHoldBack: getCameraIdsToHoldBack(rows)})
const cachedPage = (...rows: Device[]): CameraPage => ({rows, idsToHoldBack: [], isCached: true})

/** Returns the ID of a camera, followed by its lenses in brackets if it can have several. */
function formatRow({deviceId, channels}: Device): string {
  const lenses = channels?.map(({channelId}) => channelId)
  return lenses ? `${deviceId}[${lenses}]` : deviceId
}

const sortById = (cameras: Device[]) => [...cameras].sort((one, other) => one.deviceId.localeCompare(other.deviceId))

test.each<[string, {pages: CameraPage[]; hasNext?: boolean; expected: string[]}]>([
  ['sorts each page by itself', {pages: [page(c, b), page(a)], expected: ['b', 'c', 'a']}],
  [
    'holds back a last camera that may have more lenses on the next page',
    {pages: [page(a, twin0)], hasNext: true, expected: ['a']},
  ],
  [
    'shows both lenses once the next page has loaded',
    {pages: [page(b, twin0), page(twin1, a)], hasNext: true, expected: ['b', 'twin[0,1]', 'a']},
  ],
  ['shows a camera with a single lens if there is no next page', {pages: [page(a, twin0)], expected: ['a', 'twin[0]']}],
  [
    'adds a lens from a later page to the row of its camera',
    {pages: [page(twin0, a), page(b, twin1, c)], expected: ['a', 'twin[0,1]', 'b', 'c']},
  ],
  [
    'lists a camera only once if it moved to the next page meanwhile',
    {pages: [page(a, b), page(b, c)], expected: ['a', 'b', 'c']},
  ],
  [
    'keeps the order of cached cameras and adds their other lenses',
    {pages: [cachedPage(b, {...twin0, channels: [twin0]}, a), page(twin1)], expected: ['b', 'twin[0,1]', 'a']},
  ],
])('%s', (_case, {pages, hasNext = false, expected}) => {
  expect(mergeCameraPages(pages, hasNext, sortById).map(formatRow)).toEqual(expected)
})
