/** A place on the page, or on the part of it that the guide covers. */
export interface Place {
  x: number
  y: number
  width: number
  height: number
}

/** Room for the button that ends the guide, below the page's header. */
export const SKIP = 44
/** The same with room for an explanation and its arrow. */
const EXPLANATION = SKIP + 176

/**
 * How far the page has to be scrolled so that a card and what is said of it can be seen. `y` counts from the page's top,
 * `end` is as far as it can be scrolled.
 */
export const scrollFor = (y: number, headerHeight: number, isBelow: boolean, end: number): number =>
  Math.max(0, Math.min(end, y - headerHeight - (isBelow ? SKIP : EXPLANATION)))

/** The four parts of the page around a card. */
export function around({x, y, width, height}: Place, page: Pick<Place, 'width' | 'height'>): Place[] {
  const [right, bottom] = [x + width, y + height]
  return [
    {x: 0, y: 0, width: page.width, height: y},
    {x: 0, y, width: x, height},
    {x: right, y, width: page.width - right, height},
    {x: 0, y: bottom, width: page.width, height: page.height - bottom},
  ]
}
