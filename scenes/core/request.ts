import {NO_ACCESS, SIGNED_OUT_CODES} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getFailedCallFields, reportFailedCall} from '@app/runtime/request/reportFailedCall'
import {createRequestLayer} from '@app/runtime/request/requestLayer'
import {createSessionSigner} from '@app/runtime/request/requestSigner'
import {statusText} from '@app/runtime/request/statusText'
import type {RequestCall, ResultEnvelope} from '@app/runtime/request/types'
import {getOAuthInfo, notifyLogout} from './bridge'
import {sceneModuleConfig} from './config'

const {moduleKey, bundleVersion} = sceneModuleConfig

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
  /** Cancels the request. */
  signal?: AbortSignal | undefined
}

const toRequestCall = ({url, data, date, supportBigints, reportFlag, signal}: SceneRequest): RequestCall => ({
  path: url,
  fields: data,
  date,
  bigIntegers: supportBigints,
  report: reportFlag,
  signal,
})

/** Error code for which the server itself sends the message for the user, in `desc`. */
const GENERAL_FAILURE = 10001

/** Translation keys of error messages, by the server's error code. */
const errorTextKeys: Record<string, string> = {
  [NO_ACCESS]: 'common_no_authority',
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

/** Returns the message for the user in `errDesc`, which is missing if the error code has no message. */
function getErrorFields({code, desc}: ResultEnvelope): {errDesc?: string} {
  if (Number(code) === GENERAL_FAILURE) return {errDesc: desc}
  const key = errorTextKeys[code]
  return key ? {errDesc: t(key)} : {}
}

/**
 * Request functions of the scenes plug-in. A failed request is written to the error log and rejects with what its
 * handler returns: the logged record, with the message for the user in `errDesc` or `msg`.
 */
export const {Get, Post, Put, Delete, Upload} = createRequestLayer(
  {
    plugin: () => ({name: moduleKey, version: bundleVersion}),
    signer: createSessionSigner({credentials: getOAuthInfo}),
    monitor: {sourceType: 'app'},
    onDateRejected: failedCall => reportFailedCall({...failedCall.answer.body, ...getFailedCallFields(failedCall)}),
    handleRefusal(failedCall) {
      const {body} = failedCall
      if (SIGNED_OUT_CODES.includes(body.code)) notifyLogout().catch(reportError)
      return reportFailedCall({...body, ...getErrorFields(body), ...getFailedCallFields(failedCall)})
    },
    handleNoResponse: failedCall =>
      reportFailedCall({
        msg: statusText(failedCall.answer),
        code: failedCall.answer.status || '',
        ...getFailedCallFields(failedCall),
      }),
  },
  toRequestCall,
)
