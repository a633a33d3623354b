import {reportError} from '@app/runtime/errors/reportError'
import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {plainJson} from './plainJson'
import {plugin} from './plugin'

/** Writes a payment record to the error log. Never throws. */
export function sendPaymentErrorLog(record: object): void {
  const {name, version} = plugin()
  try {
    void sendErrorLog({
      error_message: plainJson(record),
      error_module_rn: name,
      rn_info: {version, moduleName: name},
    })
  } catch (failure) {
    reportError(failure)
  }
}
