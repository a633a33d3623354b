import type {ReactNode} from 'react'
import {portalElements} from './portalElements'

/**
 * Shows an element above the container in front until its closing animation has ended, and returns its key. Each
 * element is removed by its own key, so that overlapping overlays never remove each other.
 */
export function showOverlay(render: (onAnimationEnd: (visible: boolean) => void) => ReactNode): number {
  const onAnimationEnd = (visible: boolean) => {
    if (!visible) portalElements.remove([key])
  }
  const key = portalElements.add({element: render(onAnimationEnd)})
  return key
}
