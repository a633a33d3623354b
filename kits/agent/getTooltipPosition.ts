export interface ElementFrame {
  x: number
  y: number
  width: number
  height: number
}

export interface TooltipPosition {
  /** Distance of the bubble from the start edge of the screen: left, or right in RTL layouts. */
  start: number
  top: number
  /** Whether the bubble is above the element. */
  above: boolean
  /** Distance of the pointer from the same edge as `start`. */
  pointer: number
}

const EDGE = 12
/** Height at the bottom of the screen that is kept free for the text field. */
const FOOTER_HEIGHT = 100

/** Centers the bubble above the element, or below it if there is no room above, and keeps it on the screen. */
export function getTooltipPosition(
  element: ElementFrame,
  bubble: {width: number; height: number; gap: number},
  screen: {width: number; height: number; rtl: boolean; statusBarHeight: number; headerBottom: number},
): TooltipPosition {
  const left = screen.rtl ? screen.width - element.x - element.width : element.x
  const middle = left + element.width / 2
  const start = Math.max(EDGE, Math.min(screen.width - bubble.width - EDGE, middle - bubble.width / 2))
  const above = element.y > screen.headerBottom
  const below = element.y + element.height + bubble.gap
  // An element that fills the screen leaves no room above or below it, so the bubble goes in the middle.
  const under = below > screen.height - FOOTER_HEIGHT ? screen.height / 2 : below
  const edge = above ? element.y - bubble.height - bubble.gap : under
  return {start, top: edge - screen.statusBarHeight, above, pointer: start + bubble.width / 2}
}
