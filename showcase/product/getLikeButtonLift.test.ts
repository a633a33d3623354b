import {expect, test} from 'vitest'
import {getLikeButtonBottom, getLikeButtonLift} from './getLikeButtonLift'

const page = {height: 844, insetBottom: 34}
const overlaps = (videoBottom: number, offset: number) => {
  const end = page.height - getLikeButtonBottom(page.insetBottom) - getLikeButtonLift(offset, {...page, videoBottom})
  return videoBottom - offset > end - 45 && videoBottom - offset - 44 < end
}

test('the like button never covers the video controls, at any scroll position', () => {
  const offsets = Array.from({length: 800}, (_, offset) => offset)
  for (const filmEnd of [300, 760, 900]) expect(offsets.filter(offset => overlaps(filmEnd, offset))).toEqual([])
})

test.each([
  ['stays in place below a short video', 0, 300, 0],
  ['makes room for the scroll-to-top button', 900, 760, 72],
])('the like button %s', (_case, offset, videoBottom, lift) => {
  expect(getLikeButtonLift(offset, {...page, videoBottom})).toBe(lift)
})
