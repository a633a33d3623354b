import type {BridgeParams} from '../bridge/hostBridge'
import {reportError} from '../errors/reportError'

/**
 * Parses launch parameters, which hosts send as JSON, URL-encoded or not. If they are invalid, reports an error and
 * returns an empty object.
 */
export function parseLaunchParams(text: string | undefined): BridgeParams {
  if (!text) return {}
  const params = parseParams(text) ?? parseParams(decodeText(text))
  if (!params) reportError(new Error('Invalid launch parameters'))
  return params ?? {}
}

/** Parses a JSON object. Null counts as an empty one. Returns undefined for any other text. */
function parseParams(json: string): BridgeParams | undefined {
  try {
    const value: unknown = JSON.parse(json)
    if (value === null) return {}
    return typeof value === 'object' && !Array.isArray(value) ? (value as BridgeParams) : undefined
  } catch {
    return undefined
  }
}

/** Decodes a URL-encoded text. Returns an empty string if it's invalid. */
function decodeText(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return ''
  }
}
