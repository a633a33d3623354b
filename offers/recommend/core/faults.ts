import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {buildInfo} from './buildInfo'

/** Writes what a view found wrong with its launch, an answer or a cache entry to the error log. */
export function tellFault(errorMessage: string, otherInfo: object): void {
  const {name, version} = buildInfo
  void sendErrorLog({
    error_module_rn: name,
    error_message: JSON.stringify({errorMessage, otherInfo}),
    rn_info: {version, moduleName: name},
  })
}
