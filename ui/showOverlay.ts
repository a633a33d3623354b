import type {ReactNode} from 'react'
import type {Portal, PortalKey} from './portal'

/**
 * Shows an element until its closing animation has ended. Each element is removed by its own key, so that overlapping
 * overlays never remove each other.
 */
export function showOverlay(
  portal: Pick<Portal, 'add' | 'remove'>,
  render: (onAnimationEnd: (visible: boolean) => void) => ReactNode,
): PortalKey {
  const onAnimationEnd = (visible: boolean) => {
    if (!visible) portal.remove(key)
  }
  const key = portal.add(render(onAnimationEnd))
  return key
}
