export interface ElementFrame {
  x: number
  y: number
  width: number
  height: number
}

export interface TooltipPlace {
  /** Distance of the bubble from the edge where the text begins. */
  start: number
  top: number
  /** The bubble stands above the element. */
  above: boolean
  /** Distance of the pointer from the same edge. */
  pointer: number
}

const EDGE = 12
/** Where a page keeps its field to write in. */
const FOOT = 100

/** Puts the bubble over the middle of the element, or below it where there is no room above, and keeps it on the screen. */
export function placeTooltip(
  element: ElementFrame,
  bubble: {width: number; height: number; gap: number},
  screen: {width: number; height: number; rtl: boolean; statusBarHeight: number; headerBottom: number},
): TooltipPlace {
  const left = screen.rtl ? screen.width - element.x - element.width : element.x
  const middle = left + element.width / 2
  const start = Math.max(EDGE, Math.min(screen.width - bubble.width - EDGE, middle - bubble.width / 2))
  const above = element.y > screen.headerBottom
  const below = element.y + element.height + bubble.gap
  // What fills the screen leaves no room on either side.
  const under = below > screen.height - FOOT ? screen.height / 2 : below
  const edge = above ? element.y - bubble.height - bubble.gap : under
  return {start, top: edge - screen.statusBarHeight, above, pointer: start + bubble.width / 2}
}
