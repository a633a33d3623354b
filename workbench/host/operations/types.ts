import type {Phone} from '../createPhone'
import type {Container} from '../types'

export interface OperationContext {
  phone: Phone
  /** Container that made the call, assumed to be the front one of its JS context. */
  caller: Container | undefined
}

/** Carries out a host call and returns its result. */
export type Operation = (params: Record<string, string>, context: OperationContext) => unknown

/** Thrown by an operation to make the host call fail. */
export class HostCallError extends Error {
  constructor(
    reason: string,
    readonly code?: number,
  ) {
    super(reason)
  }
}
