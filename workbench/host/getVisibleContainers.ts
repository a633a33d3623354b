import type {Container} from './types'

/**
 * Returns the visible containers: the topmost one that fills the screen, with the views on it and the popups over it.
 */
export function getVisibleContainers(containers: readonly Container[]): Container[] {
  const fullScreenIndex = containers.findLastIndex(({popup, pageKey}) => !popup && !pageKey)
  // With only popups open, all of them are visible.
  if (fullScreenIndex < 0) return [...containers]
  return containers.slice(fullScreenIndex)
}
