import {createBridge} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import {createRequestLayer} from '@app/runtime/request/requestLayer'
import {createSessionSigner} from '@app/runtime/request/requestSigner'
import type {OAuthInfo} from '@app/runtime/request/types'
import {getRandomNum} from '@app/runtime/utils/randomText'
import {sceneModuleConfig} from '../config'

const {moduleKey, bundleVersion} = sceneModuleConfig
const postNative = createBridge({style: 'uri'})

/**
 * Returns the credentials for guide requests. In the mainland edition, they are combined from two host calls, whose
 * paths start with that edition's URL scheme.
 */
async function fetchGuideCredentials(): Promise<OAuthInfo> {
  if (!isMainland()) return postNative<OAuthInfo>('common/getOauthInfo')
  const [user, signIn] = await Promise.all([
    postNative<OAuthInfo>('mv://common/getUserInfo'),
    postNative<OAuthInfo>('mv://common/getOauthInfo'),
  ])
  return {...user, host: signIn.host}
}

/** Sends a request without logging its failure, because the screen also works without the guide popup. */
const {Post} = createRequestLayer(
  {
    plugin: () => ({name: moduleKey, version: bundleVersion}),
    signer: createSessionSigner({credentials: fetchGuideCredentials, nonce: () => getRandomNum(32)}),
    // The caller's promise rejects with what these two functions return.
    handleRefusal: ({body}) => body,
    handleNoResponse({answer}) {
      const rejection = answer.failure ?? {}
      return Object.assign(rejection, {msg: 'Network error.'})
    },
  },
  (path: string, fields: object) => ({path, fields}),
)

export const fetchPopupGuide = <T>(data: object): Promise<T> => Post<T>('v1/common.service.GetFunctionGuide', data)
