import {type BridgeParams, buildCallText} from '@app/runtime/bridge/buildCallText'
import {NativeModules} from 'react-native'

/**
 * Calls an operation of the host app. If the host reports a failure, the promise rejects with its unparsed response.
 */
async function postNative(path: string, params?: BridgeParams): Promise<unknown> {
  const answer: string = await NativeModules.SBBridgeNative.postNative(buildCallText(path, params, {style: 'uri'}))
  const reply: {success?: boolean; result?: unknown} | null = JSON.parse(answer)
  if (!reply?.success) throw answer
  return reply.result
}

export const shareBridge = {
  postNative,
  webchatFriends: (params: BridgeParams) => postNative('mv://common/wechatFriends', params),
  webchatMoments: (params: BridgeParams) => postNative('mv://common/wechatMoments', params),
}
