import {expect, test} from 'vitest'
import {likeBottom, likeLift} from './likeLift'

const page = {height: 844, insetBottom: 34}
const overlaps = (filmEnd: number, offset: number) => {
  const end = page.height - likeBottom(page.insetBottom) - likeLift(offset, {...page, filmEnd})
  return filmEnd - offset > end - 45 && filmEnd - offset - 44 < end
}

test('the like button never covers the video controls, at any scroll position', () => {
  const offsets = Array.from({length: 800}, (_, offset) => offset)
  for (const filmEnd of [300, 760, 900]) expect(offsets.filter(offset => overlaps(filmEnd, offset))).toEqual([])
})

test.each([
  ['stays in place below a short video', 0, 300, 0],
  ['makes room for the scroll-to-top button', 900, 760, 72],
])('the like button %s', (_case, offset, filmEnd, lift) => {
  expect(likeLift(offset, {...page, filmEnd})).toBe(lift)
})
