import {expect, test} from 'vitest'
import {isNearViewport} from './isNearViewport'

/** Height of the banners above the list of cards. */
const LIST_TOP = 1000
const SCREEN_HEIGHT = 800

test('counts cards within one screen height of the visible part as near', () => {
  // Each card fills the screen, which shows the third one.
  const screenHighCards = ['two above', 'one above', 'visible', 'one below', 'two below'].map((name, index) => ({
    name,
    top: index * SCREEN_HEIGHT,
    height: SCREEN_HEIGHT,
  }))
  const offset = LIST_TOP + 2 * SCREEN_HEIGHT
  const layout = {offset, viewport: SCREEN_HEIGHT, listTop: LIST_TOP, tabRow: undefined}
  const near = screenHighCards.filter(card => isNearViewport(card, layout))
  expect(near.map(({name}) => name)).toEqual(['one above', 'visible', 'one below'])
})
