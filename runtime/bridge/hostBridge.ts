import {NativeModules} from 'react-native'
import {withTimeout} from '../utils/timing'
import {type BridgeParams, type BridgeUrlOptions, buildBridgeUrl} from './buildBridgeUrl'

export type {BridgeParams}
/** Calls an operation of the host, such as "common/getUserInfo", and resolves to its result. */
export type PostNative = <T = unknown>(path: string, params?: BridgeParams) => Promise<T>

export interface PluginIdentity {
  name: string
  version: string
}

/** Host call that failed or received invalid JSON. */
export interface FailedHostCall {
  path: string
  params?: BridgeParams
  /** Complete string sent to the host. */
  url: string
  /** The host's response. Undefined if there was none. */
  answer?: string
  failure: unknown
}

export interface BridgeOptions extends BridgeUrlOptions {
  /** Returns the plug-in whose name and version are added to error responses. */
  sender?: () => PluginIdentity
  /** Returns the error to throw for a failed call. Defaults to the original error. */
  createError?: (call: FailedHostCall) => unknown
}

interface BridgeReply {
  success?: boolean
  result?: unknown
}

/** Timeout in milliseconds. If the host is low on memory or closes a container during a call, it may never respond. */
const TIMEOUT_MS = 10_000

/** Whether a call has a timeout, because the host answers it without involving the user. */
function hasTimeout(path: string): boolean {
  // The App Store may ask for a password even to list purchases.
  if (/^pay\//.test(path)) return false
  return /\/(get[A-Z]\w*|check[A-Z]\w*|host|date)$/.test(path)
}

/** Calls the only native method that the host provides. */
async function callHost(url: string): Promise<string> {
  const host = NativeModules.SBBridgeNative
  if (!host) throw new Error('Native module SBBridgeNative not found')
  return host.postNative(url)
}

/**
 * Creates the function with which a plug-in calls the host. If the host refuses a call, the function throws the
 * response, with the URL and the sender added.
 */
export function createBridge(options: BridgeOptions): PostNative {
  return async <T>(path: string, params?: BridgeParams): Promise<T> => {
    const url = buildBridgeUrl(path, params, options)
    let answer: string | undefined
    let reply: BridgeReply | null
    try {
      const call = callHost(url)
      answer = await (hasTimeout(path) ? withTimeout(TIMEOUT_MS, call, path) : call)
      reply = JSON.parse(answer)
    } catch (failure) {
      throw options.createError ? options.createError({path, params, url, answer, failure}) : failure
    }
    if (reply?.success) return reply.result as T
    const sender = options.sender?.()
    const senderFields = sender && {error_module_rn: sender.name, rn_info: {version: sender.version}}
    throw {...reply, url, ...senderFields, tag_type: 'app_interface_tag'}
  }
}

/**
 * Creates the bridge of a library that several service plug-ins use. `sender` returns the plug-in that it currently
 * runs in.
 */
export const createServiceBridge = (sender: () => PluginIdentity): PostNative =>
  createBridge({
    style: 'uri',
    keepZero: true,
    sender,
    // The message contains no values of parameters, but only "[object Object]".
    createError: ({path, params, answer, failure}) =>
      answer === undefined ? failure : new Error(`url:${path},params:${params},data:${answer},type:${typeof answer}`),
  })

/** Creates the bridge of a service plug-in. */
export const createPostNative = ({version, moduleKey}: {version: string; moduleKey: string}): PostNative =>
  createServiceBridge(() => ({name: moduleKey, version}))

/** Returns the parameters of operations on a container. Without a key, the host uses the calling container. */
export const toContainerParams = (containerKey?: string): BridgeParams | undefined =>
  containerKey ? {containerKey} : undefined
