import {createBridge} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getFailedCallFields, reportFailedCall} from '@app/runtime/request/reportFailedCall'
import {createRequestLayer} from '@app/runtime/request/requestLayer'
import {createSessionSigner} from '@app/runtime/request/requestSigner'
import {statusText} from '@app/runtime/request/statusText'
import type {OAuthInfo, ResultEnvelope} from '@app/runtime/request/types'
import {getRandomNum} from '@app/runtime/utils/randomText'
import {getOAuthInfo, notifyLogout} from './bridge'
import {sceneModuleConfig} from './config'

const {moduleKey, bundleVersion} = sceneModuleConfig
const getPluginIdentity = () => ({name: moduleKey, version: bundleVersion})

export interface SceneRequest {
  /** Path of the server method, such as "v1/iot.smart.TriggerScene". */
  url: string
  data?: object
  /** Server time to sign the request with, if known. */
  date?: string
  /** Whether to return integers beyond the safe range as strings. */
  supportBigints?: boolean
  /** Whether to report the request's timing. */
  reportFlag?: boolean
}

/** Translation keys of error messages, by the server's error code. */
const errorTextKeys: Record<string, string> = {
  12100: 'common_no_authority',
  13032: 'smart_scene_over_limit',
  13052: 'device_setting_associated_recording_cameras_limit',
  13060: 'smart_recommendation_already_enable_toast',
  13061: 'smart_recommendation_enable_function_device_delete_toast',
  13099: 'smart_scene_homepage_display_upper_limit_toast',
  15001: 'scenelog_recording_not_exist',
  15102: 'sweeper_device_has_been_deleted',
  15103: 'device_middle_page_accessory_linkage_videos_no_device',
  15104: 'smart_device_statues_details_device_not_selected_toast',
}

function getErrorText({code, desc}: ResultEnvelope): {errDesc?: string} {
  if (Number(code) === 10001) return {errDesc: desc}
  const key = errorTextKeys[code]
  return key ? {errDesc: t(key)} : {}
}

/**
 * Request functions of the scenes plug-in. They write failed requests to the error log, and reject with the message for
 * the user in `errDesc` or `msg`.
 */
export const {Get, Post, Put, Delete, Upload} = createRequestLayer(
  {
    plugin: getPluginIdentity,
    signer: createSessionSigner({credentials: getOAuthInfo}),
    addInterceptors(client) {
      axInterceptors({client, module: moduleKey, sourceType: 'app', bundleVersion})
      axErrorInterceptors(client, moduleKey, bundleVersion)
    },
    refused(failed) {
      const {body} = failed
      if (body.code === 12001 || body.code === 12002) notifyLogout().catch(reportError)
      return reportFailedCall({...body, ...getErrorText(body), ...getFailedCallFields(failed)})
    },
    lost: failed =>
      reportFailedCall({
        msg: statusText(failed.answer),
        code: failed.answer.status || '',
        ...getFailedCallFields(failed),
      }),
  },
  ({url, data, date, supportBigints, reportFlag}: SceneRequest) => ({
    path: url,
    fields: data,
    date,
    bigIntegers: supportBigints,
    report: reportFlag,
  }),
)

const postNative = createBridge({style: 'uri'})

/** Returns the credentials for guide requests. In the mainland edition, they are combined from two host calls. */
async function fetchGuideCredentials(): Promise<OAuthInfo> {
  if (!isMainland()) return postNative<OAuthInfo>('common/getOauthInfo')
  const [user, {host}] = await Promise.all([
    postNative<OAuthInfo>('mv://common/getUserInfo'),
    postNative<OAuthInfo>('mv://common/getOauthInfo'),
  ])
  return {...user, host}
}

/** Request functions of the guide popup. They don't log failures, because the screen also works without the popup. */
const guide = createRequestLayer(
  {
    plugin: getPluginIdentity,
    signer: createSessionSigner({credentials: fetchGuideCredentials, nonce: () => getRandomNum(32)}),
    refused: ({body}) => body,
    lost: ({answer}) => Object.assign(answer.failure ?? {}, {msg: 'Network error.'}),
  },
  (path: string, fields: object) => ({path, fields}),
)

export const fetchPopupGuide = <T>(data: object): Promise<T> =>
  guide.Post<T>('v1/common.service.GetFunctionGuide', data)
