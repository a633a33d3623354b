import type {Container} from './types'

/**
 * Returns the visible containers: the topmost one that fills the screen, with the views on it and the popups over it.
 */
export const getVisibleContainers = (containers: readonly Container[]): Container[] =>
  containers.slice(
    Math.max(
      0,
      containers.findLastIndex(({popup, page}) => !popup && !page),
    ),
  )
