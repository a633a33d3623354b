import {sendErrorLog} from '@app/runtime/errors/sendErrorLog'
import {isIos} from '@app/runtime/phone/isAndroid'
import {getAppStoreStorefront} from '../bridge'
import {buildInfo} from '../settings/buildInfo'
import {appStoreState} from './appStoreState'
import {trackDuration} from './trackDuration'

const PATH = 'common/pay/appStoreStorefront'
const SUCCESS_CODE = 10_000
const FAILURE_CODE = -1

/** Fetches which country's App Store the phone uses, and logs it. */
export async function fetchStorefront(): Promise<void> {
  if (!isIos()) return
  const startedAt = Date.now()
  try {
    const appStoreInfo = await getAppStoreStorefront()
    appStoreState.update({appStoreInfo})
    logStorefront(appStoreInfo)
    trackDuration(PATH, startedAt, SUCCESS_CODE)
  } catch {
    trackDuration(PATH, startedAt, FAILURE_CODE)
  }
}

function logStorefront(appStoreInfo: unknown): void {
  const {name: moduleName, version} = buildInfo
  void sendErrorLog({
    error_module_rn: moduleName,
    error_message: JSON.stringify({type: 'getAppStoreInfo', result: JSON.stringify(appStoreInfo)}),
    rn_info: {version, moduleName},
  })
}
