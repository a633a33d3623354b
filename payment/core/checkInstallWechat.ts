import {isIos} from '@app/runtime/phone/isAndroid'
import {payBridge} from './payBridge'

/** Whether WeChat is installed. On iOS, the host responds with `{result: 'true'}` instead of `true`. */
export async function checkInstallWechat(): Promise<boolean> {
  const answer = await payBridge.checkThirdAppIsInstall({id: isIos() ? 'wechat://' : 'com.tencent.mm'})
  return String(Object(answer).result ?? answer) === 'true'
}
