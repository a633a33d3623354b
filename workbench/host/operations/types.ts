import type {Phone} from '../createPhone'
import type {Container} from '../types'

export interface Here {
  phone: Phone
  /** The page that asked: the front one of its script context. */
  caller: Container | undefined
}

/** Carries out one call; what comes back is the call's result. */
export type Operation = (params: Record<string, string>, here: Here) => unknown

/** Thrown by an operation that refuses. */
export class Refused extends Error {
  constructor(
    reason: string,
    readonly code?: number,
  ) {
    super(reason)
  }
}
