import {reportError} from '@app/runtime/errors/reportError'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {getRunningPlugin} from '@app/runtime/runningPlugin'
import {toRedactedJson} from './toRedactedJson'

/** Writes a payment record to the error log. Never throws. */
export function sendPaymentErrorLog(record: object): void {
  const {name, version} = getRunningPlugin()
  try {
    void sendErrorLog({
      error_message: toRedactedJson(record),
      error_module_rn: name,
      rn_info: {version, moduleName: name},
    })
  } catch (failure) {
    reportError(failure)
  }
}
