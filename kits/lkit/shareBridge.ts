import {type BridgeParams, buildCallText} from '@app/runtime/bridge/buildCallText'
import {NativeModules} from 'react-native'

/** Asks the host for one operation. A refusal rejects with the host's answer as it came. */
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
