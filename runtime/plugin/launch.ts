import type {BridgeParams} from '../bridge/hostBridge'
import {reportError} from '../errors/reportError'

/**
 * Parses launch parameters, which hosts send as JSON, URL-encoded or not. If they are invalid, reports an error and
 * returns an empty object.
 */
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
