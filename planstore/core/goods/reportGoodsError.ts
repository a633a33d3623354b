import {getFailureMessage} from '@app/runtime/errors/getFailureMessage'
import {markReported, wasReported} from '@app/runtime/errors/markReported'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {isNetworkError} from '../request'
import {buildInfo} from '../settings/buildInfo'

/**
 * Logs a failure of the shop once, with details from the caller. Requests that got no response are skipped, as a
 * missing connection isn't an error.
 */
export function reportGoodsError(type: string, funcName: string, failure: unknown, details: object = {}): void {
  if (isNetworkError(failure) || wasReported(failure)) return
  markReported(failure)
  const error = failure && getFailureMessage(failure)
  void sendErrorLog({
    error_module_rn: buildInfo.name,
    error_message: JSON.stringify({vasGoodsErrorType: type, funcName, ...details, error}),
    rn_info: {version: buildInfo.version, moduleName: buildInfo.name},
  })
}
