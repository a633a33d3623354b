import {isRightToLeft} from './isRightToLeft'

/**
 * Returns the dash between two times or dates. In RTL languages, invisible marks keep the first one on the right.
 * Without them, the numbers would run from left to right.
 */
export const getRangeDash = (): string => (isRightToLeft() ? '\u200f-\u200f' : '-')
