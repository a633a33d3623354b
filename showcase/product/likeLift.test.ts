import {expect, test} from 'vitest'
import {likeBottom, likeLift} from './likeLift'

/** Of the film's controls and of the button, from the window's top. */
const page = {height: 844, insetBottom: 34}
const overlaps = (filmEnd: number, offset: number) => {
  const end = page.height - likeBottom(page.insetBottom) - likeLift(offset, {...page, filmEnd})
  return filmEnd - offset > end - 45 && filmEnd - offset - 44 < end
}

test('the like button never lies on the controls of the film, wherever the page stands', () => {
  const offsets = Array.from({length: 800}, (_, offset) => offset)
  for (const filmEnd of [300, 760, 900]) expect(offsets.filter(offset => overlaps(filmEnd, offset))).toEqual([])
})

test.each([
  ['rests below a short film', 0, 300, 0],
  ['makes room for the button that leads back up', 900, 760, 72],
])('it %s', (_case, offset, filmEnd, lift) => {
  expect(likeLift(offset, {...page, filmEnd})).toBe(lift)
})
