import {lostRequest, lostResponse} from './responses'
import type {ResponseOverrides} from './types'

/** Former format of a failure, which some tests still use. Write `nextAnswers` in new ones. */
export interface FormerFault {
  method?: string
  code?: number
  desc?: string
  data?: unknown
  status?: number
  lost?: boolean
  isDone?: boolean
}

/** Converts the former setting `next` to `nextAnswers`. */
export function convertNext(fault: FormerFault | null): ResponseOverrides {
  if (!fault) return {}
  const {method = '*', lost, isDone, status = 200, code = status === 200 ? 10000 : 10001} = fault
  if (lost) return {[method]: isDone ? lostResponse : lostRequest}
  const {desc = 'simulated error', data = null} = fault
  return {[method]: {envelope: {code, desc, data}, status}}
}
