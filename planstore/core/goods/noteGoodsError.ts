import {failureMessage} from '@app/runtime/errors/failureMessage'
import {markReported, wasReported} from '@app/runtime/errors/reported'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {isLost} from '../request'
import {buildInfo} from '../settings/buildInfo'

/**
 * Logs a failure of the shop once, with details from the caller. Requests that got no response are skipped, as a
 * missing connection isn't an error.
 */
export function noteGoodsError(type: string, funcName: string, failure: unknown, details: object = {}): void {
  if (isLost(failure) || wasReported(failure)) return
  markReported(failure)
  const error = failure && failureMessage(failure)
  void sendErrorLog({
    error_module_rn: buildInfo.name,
    error_message: JSON.stringify({vasGoodsErrorType: type, funcName, ...details, error}),
    rn_info: {version: buildInfo.version, moduleName: buildInfo.name},
  })
}
