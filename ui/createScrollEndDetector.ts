/** Time without scroll events after which a view counts as resting. */
const REST_MS = 120

/**
 * Detects when a scroll view has come to rest. It waits for a pause in the scroll events, which works for touch, mouse
 * wheel and trackpad alike. A view never counts as resting while a finger touches it.
 */
export function createScrollEndDetector(onEnd: (offset: number) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let offset = 0
  let touched = false
  let moving = false

  const reportRest = () => {
    moving = false
    onEnd(offset)
  }
  const restartTimer = () => {
    clearTimeout(timer)
    if (moving && !touched) timer = setTimeout(reportRest, REST_MS)
  }
  return {
    isMoving: () => moving,
    setOffset(next: number) {
      offset = next
      moving = true
      restartTimer()
    },
    /** Must be called for touches and for drags, as Android cancels the touch as soon as the view scrolls with it. */
    setTouched(down: boolean) {
      touched = down
      restartTimer()
    },
    stop: () => clearTimeout(timer),
  }
}
