import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {buildInfo} from './buildInfo'

/** Logs that a launch parameter, a response or a cache entry is unusable. */
export function reportFault(errorMessage: string, otherInfo: object): void {
  const {name, version} = buildInfo
  void sendErrorLog({
    error_module_rn: name,
    error_message: JSON.stringify({errorMessage, otherInfo}),
    rn_info: {version, moduleName: name},
  })
}
