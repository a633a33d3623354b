import {expect, test} from 'vitest'
import type {Device} from '../types'
import {type CameraPage, getIncompleteCameraIds, mergeCameraPages} from './mergeCameraPages'

const a: Device = {deviceId: 'a', channelId: '0'}
const b: Device = {deviceId: 'b', channelId: '0'}
const c: Device = {deviceId: 'c', channelId: '0'}
/** The two lenses of one camera. */
const twin0: Device = {deviceId: 'twin', channelId: '0', isMultiCamera: 'true'}
const twin1: Device = {deviceId: 'twin', channelId: '1', isMultiCamera: 'true'}

const page = (...rows: Device[]): CameraPage => ({rows, incompleteIds: getIncompleteCameraIds(rows)})
const cachedPage = (...rows: Device[]): CameraPage => ({rows, incompleteIds: [], isCached: true})

/** Returns the ID of a camera, followed by its lenses in brackets if it can have several. */
function formatRow({deviceId, channels}: Device): string {
  const lenses = channels?.map(({channelId}) => channelId)
  return lenses ? `${deviceId}[${lenses}]` : deviceId
}

test.each<[string, {pages: CameraPage[]; hasNext?: boolean; expected: string[]}]>([
  ['sorts each page by itself', {pages: [page(a, b), page(c)], expected: ['b', 'a', 'c']}],
  [
    'holds back a last camera that may have more lenses on the next page',
    {pages: [page(a, twin0)], hasNext: true, expected: ['a']},
  ],
  [
    'shows both lenses once the next page has loaded',
    {pages: [page(a, twin0), page(twin1, b)], hasNext: true, expected: ['twin[0,1]', 'a', 'b']},
  ],
  ['shows a camera with a single lens if there is no next page', {pages: [page(a, twin0)], expected: ['twin[0]', 'a']}],
  [
    'adds a lens from a later page to the row of its camera',
    {pages: [page(twin0, a), page(b, twin1, c)], expected: ['a', 'twin[0,1]', 'c', 'b']},
  ],
  [
    'lists a camera only once if it moved to the next page meanwhile',
    {pages: [page(a, b), page(b, c)], expected: ['b', 'a', 'c']},
  ],
  [
    'keeps the order of cached cameras and adds their other lenses',
    {pages: [cachedPage(a, {...twin0, channels: [twin0]}, b), page(twin1)], expected: ['a', 'twin[0,1]', 'b']},
  ],
])('%s', (_case, {pages, hasNext = false, expected}) => {
  const reverse = (cameras: Device[]) => cameras.toReversed()
  expect(mergeCameraPages(pages, hasNext, reverse).map(formatRow)).toEqual(expected)
})
