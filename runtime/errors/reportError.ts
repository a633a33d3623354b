import {getRunningPlugin} from '../runningPlugin'
import {fetchPageInfo} from './fetchPageInfo'
import {getFailureMessage} from './getFailureMessage'
import {getThrownFields} from './getThrownFields'
import {markReported, wasReported} from './markReported'
import {sendErrorLog} from './sendErrorLog'

/** Reports a caught error under the running plug-in's name. An error that is caught several times is reported once. */
export function reportError(failure: unknown): void {
  if (wasReported(failure)) return
  markReported(failure)
  void sendReport(failure)
}

async function sendReport(failure: unknown): Promise<void> {
  const details = getThrownFields<{error_module_rn: string; rn_info: unknown; tag_type: string}>(failure)
  const plugin = getRunningPlugin()
  const name = details.error_module_rn || plugin.name || (await fetchPageInfo()).appId
  await sendErrorLog({
    error_module_rn: name,
    error_message: getFailureMessage(failure),
    rn_info: details.rn_info || {version: plugin.version, error_module_rn: name},
    tag_type: details.tag_type,
  })
}
