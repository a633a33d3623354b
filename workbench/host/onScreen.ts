import type {Container} from './types'

/** All that no page covers: the uppermost one that fills the phone, and what lies on it and over it. */
export const onScreen = (containers: readonly Container[]): Container[] =>
  containers.slice(
    Math.max(
      0,
      containers.findLastIndex(({popup, page}) => !popup && !page),
    ),
  )
