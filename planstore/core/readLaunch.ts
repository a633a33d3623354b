import {isIos} from '@app/runtime/phone/isAndroid'
import {readLaunchText} from '@app/runtime/plugin/launch'
import type {Launch} from '@app/runtime/plugin/types'
import {recordOf} from '@app/runtime/read/recordOf'
import type {LaunchFields} from './containers'

const entryPoint = (value: unknown) => (typeof value === 'string' ? value.replaceAll('#', '') : '')
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/**
 * Parses how the plan store was opened. The entry point comes from the tracking parameter, else from the launch
 * parameters, else from the host's props.
 */
export function readLaunch({props, params}: Pick<Launch, 'props' | 'params'>): LaunchFields {
  const tracked = textOf(readLaunchText(textOf(props.trackParam)).enter_from)
  const launched = textOf(params.enter_from)
  const enter_from = entryPoint(tracked || launched || props.enter_from)
  return {
    enter_from,
    app_enter_from: launched,
    track_enter_from: tracked,
    agentFrom: textOf(params.agentFrom),
    params: {...(isIos() && !isWhole(props.extendParam || props.ext) ? withRecords(params) : params), enter_from},
  }
}

/**
 * Whether the launch string is valid JSON after URI decoding. If so, no object in it was encoded separately, and its
 * strings are meant to be strings.
 */
function isWhole(launchText: unknown): boolean {
  try {
    return Boolean(recordOf(decodeURIComponent(String(launchText))))
  } catch {
    return false
  }
}

/** Parses the objects in the launch parameters that the host may have encoded separately on iOS. */
function withRecords(params: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(params).map(([name, value]) => [name, innerRecord(value) ?? value]))
}

function innerRecord(value: unknown): unknown {
  if (typeof value !== 'string' || !/^(\{|%7B)/i.test(value)) return undefined
  try {
    const inner: unknown = JSON.parse(decodeURIComponent(value))
    return Array.isArray(inner) ? undefined : inner
  } catch {
    return undefined
  }
}
