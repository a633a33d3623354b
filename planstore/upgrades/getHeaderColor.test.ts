import {expect, test} from 'vitest'
import {getHeaderColor} from './getHeaderColor'

/** Height above the content. */
const TOP = 20
const OPAQUE_FROM = 3 * TOP

test.each([
  ['is transparent until the user has scrolled by more than 10 points', {offset: 10, top: TOP, color: 'transparent'}],
  ['is half transparent on the way', {offset: OPAQUE_FROM / 2, top: TOP, color: 'rgba(255,255,255,0.5)'}],
  [
    'is opaque after three times the height above the content',
    {offset: OPAQUE_FROM, top: TOP, color: 'rgba(255,255,255,1)'},
  ],
  ['is opaque at once if that height is unknown', {offset: 11, top: 0, color: 'rgba(255,255,255,1)'}],
])('%s', (_case, {offset, top, color}) => {
  expect(getHeaderColor(offset, top)).toBe(color)
})
