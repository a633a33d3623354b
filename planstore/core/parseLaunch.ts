import {toRecord} from '@app/runtime/parse/toRecord'
import {isIos} from '@app/runtime/phone/isAndroid'
import {parseLaunchParams} from '@app/runtime/plugin/parseLaunchParams'
import type {Launch} from '@app/runtime/plugin/types'
import type {LaunchFields} from './containers'

/** Parses an entry point, which may arrive with "#" characters that aren't part of it. */
const parseEntryPoint = (value: unknown) => (typeof value === 'string' ? value.replaceAll('#', '') : '')
const asString = (value: unknown) => (typeof value === 'string' ? value : undefined)

/**
 * Parses how the plan store was opened. The entry point comes from the tracking parameter, else from the launch
 * parameters, else from the host's props.
 */
export function parseLaunch({props, params}: Pick<Launch, 'props' | 'params'>): LaunchFields {
  const tracked = asString(parseLaunchParams(asString(props.trackParam)).enter_from)
  const launched = asString(params.enter_from)
  const enter_from = parseEntryPoint(tracked || launched || props.enter_from)
  const mayHaveEncodedObjects = isIos() && !isValidWhenDecoded(props.extendParam || props.ext)
  const launchParams = mayHaveEncodedObjects ? parseEncodedObjects(params) : params
  return {
    enter_from,
    app_enter_from: launched,
    track_enter_from: tracked,
    agentFrom: asString(params.agentFrom),
    params: {...launchParams, enter_from},
  }
}

/**
 * Whether the launch string is valid JSON after URI decoding. If so, no object in it was encoded separately, as that
 * would leave quotes within a string: `{"device":"{"deviceId":"1"}"}`.
 */
function isValidWhenDecoded(launchText: unknown): boolean {
  try {
    return Boolean(toRecord(decodeURIComponent(String(launchText))))
  } catch {
    return false
  }
}

/** Parses the objects in the launch parameters that the host may have encoded separately on iOS. */
function parseEncodedObjects(params: Record<string, unknown>): Record<string, unknown> {
  const parsedFields = Object.entries(params).map(([name, value]) => [name, parseEncodedObject(value) ?? value])
  return Object.fromEntries(parsedFields)
}

/** Parses an object that was sent as JSON, URL-encoded or not. Undefined for anything else. */
function parseEncodedObject(value: unknown): unknown {
  if (typeof value !== 'string') return undefined
  const startsLikeObject = /^(\{|%7B)/i.test(value)
  if (!startsLikeObject) return undefined
  try {
    return JSON.parse(decodeURIComponent(value))
  } catch {
    return undefined
  }
}
