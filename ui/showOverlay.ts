import type {ReactNode} from 'react'
import type {Portal, PortalKey} from './portal'

/** Shows one element until its hide animation has ended. Its removal is tied to its own key, so that overlays which
 * overlap never remove each other. */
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
