import {type BridgeParams, buildBridgeUrl} from '@app/runtime/bridge/buildBridgeUrl'
import {NativeModules} from 'react-native'

/**
 * Calls an operation of the host app. If the host reports a failure, the promise rejects with its unparsed response.
 */
async function postNative(path: string, params?: BridgeParams): Promise<unknown> {
  const json: string = await NativeModules.SBBridgeNative.postNative(buildBridgeUrl(path, params, {style: 'uri'}))
  const response: {success?: boolean; result?: unknown} | null = JSON.parse(json)
  if (!response?.success) throw json
  return response.result
}

export const shareBridge = {
  postNative,
  webchatFriends: (params: BridgeParams) => postNative('mv://common/wechatFriends', params),
  webchatMoments: (params: BridgeParams) => postNative('mv://common/wechatMoments', params),
}
