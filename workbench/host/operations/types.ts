import type {Phone} from '../createPhone'
import type {Container} from '../types'

export interface Here {
  phone: Phone
  /** The container that made the call, assumed to be the front one of its script context. */
  caller: Container | undefined
}

/** Carries out a host call and returns its result. */
export type Operation = (params: Record<string, string>, here: Here) => unknown

/** Thrown by an operation to make the host call fail. */
export class Refused extends Error {
  constructor(
    reason: string,
    readonly code?: number,
  ) {
    super(reason)
  }
}
