import {failureMessage} from './failureMessage'
import {lookUpPage} from './lookUpPage'
import {markReported, wasReported} from './reported'
import {reportingPlugin} from './reportingPlugin'
import {sendErrorLog} from './sendErrorLog'

/** Reports a caught error under the running plug-in's name. An error that is caught several times is reported once. */
export function reportError(failure: unknown): void {
  if (wasReported(failure)) return
  markReported(failure)
  void send(failure)
}

async function send(failure: unknown): Promise<void> {
  const told = Object(failure) as {error_module_rn?: string; rn_info?: unknown; tag_type?: string}
  const {module, version} = reportingPlugin()
  const name = told.error_module_rn || module || (await lookUpPage()).appId
  await sendErrorLog({
    error_module_rn: name,
    error_message: failureMessage(failure),
    rn_info: told.rn_info || {version, error_module_rn: name},
    tag_type: told.tag_type,
  })
}
