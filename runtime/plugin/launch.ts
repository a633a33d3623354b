import type {BridgeParams} from '../bridge/hostBridge'
import {reportError} from '../errors/reportError'

/** The launch parameters of a text as any host sends it: JSON, plain or URI-encoded. What can't be read is reported and empty. */
export function readLaunchText(text: string | undefined): BridgeParams {
  if (!text) return {}
  const params = read(text, JSON.parse) ?? read(text, encoded => JSON.parse(decodeURIComponent(encoded)))
  if (!params) reportError(new Error('The launch parameters are unreadable'))
  return params ?? {}
}

function read(text: string, parse: (text: string) => unknown): BridgeParams | undefined {
  try {
    const value = parse(text)
    return typeof value === 'object' && !Array.isArray(value) ? ((value ?? {}) as BridgeParams) : undefined
  } catch {
    return undefined
  }
}
