import {isIos} from '@app/runtime/isAndroid'
import {readLaunchText} from '@app/runtime/plugin/launch'
import type {Launch} from '@app/runtime/plugin/types'
import type {LaunchFields} from './containers'

const entryPoint = (value: unknown) => (typeof value === 'string' ? value.replaceAll('#', '') : '')
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Who opened the plan store, and with what. The tracking record knows the entry point best, then the launch text. */
export function readLaunch({props, params}: Pick<Launch, 'props' | 'params'>): LaunchFields {
  const tracked = textOf(readLaunchText(textOf(props.trackParam)).enter_from)
  const launched = textOf(params.enter_from)
  const enter_from = entryPoint(tracked || launched || props.enter_from)
  return {
    enter_from,
    app_enter_from: launched,
    track_enter_from: tracked,
    agentFrom: textOf(params.agentFrom),
    params: {...(isIos() ? withRecords(params) : params), enter_from},
  }
}

/** An iPhone sends records inside the launch text as texts of their own. */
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
