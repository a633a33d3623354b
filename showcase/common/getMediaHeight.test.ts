import {expect, test} from 'vitest'
import {getMediaHeight} from './getMediaHeight'

const WIDTH = 360
const HEIGHT_AT_16_TO_9 = (WIDTH * 9) / 16
const HEIGHT_AT_9_TO_16 = (WIDTH * 16) / 9

test.each([
  ['in its own aspect ratio', {width: 1000, height: 1500}, WIDTH * 1.5],
  ['at 16:9 if it is wider', {width: 1000, height: 100}, HEIGHT_AT_16_TO_9],
  ['at 9:16 if it is taller', {width: 100, height: 1000}, HEIGHT_AT_9_TO_16],
  ['at half its height if its width is unknown', {height: 900}, 900 / 2],
  ['at 16:9 if its size is unknown', {}, HEIGHT_AT_16_TO_9],
])('shows an image or a video %s', (_rule, media, height) => {
  expect(getMediaHeight(WIDTH, media)).toBeCloseTo(height)
})
