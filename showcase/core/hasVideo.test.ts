import {expect, test} from 'vitest'
import {hasVideo} from './hasVideo'

test.each([
  ['a product with a video URL has a video', {showType: 'video', videoUrl: 'v'}, true],
  ['a product without a video URL has none', {showType: 'video', videoUrl: ''}, false],
  ['an image has no video, even with a video URL', {showType: 'picture', videoUrl: 'v'}, false],
])('%s', (_rule, product, expected) => {
  expect(hasVideo(product)).toBe(expected)
})
