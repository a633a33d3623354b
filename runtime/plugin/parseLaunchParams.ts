import type {BridgeParams} from '../bridge/hostBridge'
import {reportError} from '../errors/reportError'

/**
 * Parses launch parameters, which hosts send as JSON, URL-encoded or not. If they are invalid, reports an error and
 * returns an empty object.
 */
export function parseLaunchParams(text: string | undefined): BridgeParams {
  if (!text) return {}
  const params = tryParse(text, JSON.parse) ?? tryParse(text, encoded => JSON.parse(decodeURIComponent(encoded)))
  if (!params) reportError(new Error('Invalid launch parameters'))
  return params ?? {}
}

function tryParse(text: string, parse: (text: string) => unknown): BridgeParams | undefined {
  try {
    const value = parse(text)
    return typeof value === 'object' && !Array.isArray(value) ? ((value ?? {}) as BridgeParams) : undefined
  } catch {
    return undefined
  }
}
