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

/** Puts the bubble over the middle of the element, or below it where there is no room above, and keeps it on the screen. */
export function placeTooltip(
  element: ElementFrame,
  bubble: {width: number; height: number; gap: number},
  screen: {width: number; rtl: boolean; statusBarHeight: number; headerBottom: number},
): TooltipPlace {
  const left = screen.rtl ? screen.width - element.x - element.width : element.x
  const middle = left + element.width / 2
  const start = Math.max(EDGE, Math.min(screen.width - bubble.width - EDGE, middle - bubble.width / 2))
  const above = element.y > screen.headerBottom
  const edge = above ? element.y - bubble.height - bubble.gap : element.y + element.height + bubble.gap
  return {start, top: edge - screen.statusBarHeight, above, pointer: start + bubble.width / 2}
}
