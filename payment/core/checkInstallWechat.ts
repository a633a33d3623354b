import {isTrue} from '@app/runtime/parse/fields'
import {isIos} from '@app/runtime/phone/isAndroid'
import {payBridge} from './payBridge'

/** Whether WeChat is installed. */
export async function checkInstallWechat(): Promise<boolean> {
  const answer = await payBridge.checkThirdAppIsInstall({id: isIos() ? 'wechat://' : 'com.tencent.mm'})
  // Android responds with `true`, iOS with `{result: 'true'}`.
  return isTrue(typeof answer === 'object' ? answer?.result : answer)
}
