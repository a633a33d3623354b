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
  /**
   * Distance of the pointer from the same edge as `start`. It is always at the middle of the bubble, even if the bubble
   * had to move away from the element to stay on the screen.
   */
  pointer: number
}

const EDGE = 12
/** Height at the bottom of the screen that is kept free for the text field. */
const FOOTER_HEIGHT = 100

interface Bubble {
  width: number
  height: number
  /** Distance between the bubble and the element. */
  gap: number
}

interface Screen {
  width: number
  height: number
  rtl: boolean
  statusBarHeight: number
  /** An element whose top is further down than this has room for a bubble between the header and itself. */
  minTopForBubbleAbove: number
}

/** Centers the bubble above the element, or below it if there is no room above, and keeps it on the screen. */
export function getTooltipPosition(element: ElementFrame, bubble: Bubble, screen: Screen): TooltipPosition {
  const elementStart = screen.rtl ? screen.width - element.x - element.width : element.x
  const elementCenter = elementStart + element.width / 2
  const maxStart = screen.width - bubble.width - EDGE
  const start = Math.max(EDGE, Math.min(maxStart, elementCenter - bubble.width / 2))
  return {
    start,
    top: getTop(element, bubble, screen) - screen.statusBarHeight,
    above: hasRoomAbove(element, screen),
    pointer: start + bubble.width / 2,
  }
}

function getTop(element: ElementFrame, bubble: Bubble, screen: Screen): number {
  if (hasRoomAbove(element, screen)) return element.y - bubble.height - bubble.gap
  const topBelowElement = element.y + element.height + bubble.gap
  // An element that fills the screen leaves no room above or below it, so the bubble goes in the middle.
  if (topBelowElement > screen.height - FOOTER_HEIGHT) return screen.height / 2
  return topBelowElement
}

const hasRoomAbove = (element: ElementFrame, screen: Screen) => element.y > screen.minTopForBubbleAbove
