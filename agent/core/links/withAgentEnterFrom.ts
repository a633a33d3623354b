import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {agentBundleConfig} from '../config'

const sender = {enter_from: agentBundleConfig.moduleKey}

/** Adds the agent as the sender to a host link that opens a plug-in, unless the link already names a sender. */
export function withAgentEnterFrom(link: string | undefined): string | undefined {
  const at = link?.indexOf('?') ?? -1
  const path = at < 0 ? link : link?.slice(0, at)
  if (!link || !path?.includes('common/startModule')) return link
  const pairs = new Map<string, string>()
  for (const piece of at < 0 ? [] : link.slice(at + 1).split('&')) {
    const [name = '', ...value] = piece.split('=')
    if (name) pairs.set(name, value.join('='))
  }
  if (!pairs.has('ext') && !pairs.has('extendParam')) pairs.set('extendParam', JSON.stringify(sender))
  for (const name of ['ext', 'extendParam']) {
    const value = pairs.get(name)
    if (value !== undefined) pairs.set(name, addSender(value))
  }
  return `${path}?${[...pairs].map(([name, value]) => `${name}=${value}`).join('&')}`
}

/** Adds the sender to launch parameters, given as a JSON string. A URI-encoded string stays encoded. */
function addSender(launchParams: string): string {
  const encoded = /%[\da-f]{2}/i.test(launchParams) ? parseRecord(launchParams, decodeURIComponent) : undefined
  const params = encoded ?? parseRecord(launchParams) ?? {}
  if (params.enter_from) return launchParams
  const text = JSON.stringify({...params, ...sender})
  return encoded ? encodeURIComponent(text) : text
}

function parseRecord(text: string, decode = (given: string) => given): BridgeParams | undefined {
  try {
    const value: unknown = JSON.parse(decode(text))
    return typeof value === 'object' && value && !Array.isArray(value) ? (value as BridgeParams) : undefined
  } catch {
    return undefined
  }
}
