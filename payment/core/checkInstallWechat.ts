import {isIos} from '@app/runtime/phone/isAndroid'
import {payBridge} from './payBridge'

/** Whether WeChat is on the phone. An iPhone wraps its answer into a record, and writes it as text. */
export async function checkInstallWechat(): Promise<boolean> {
  const answer = await payBridge.checkThirdAppIsInstall({id: isIos() ? 'wechat://' : 'com.tencent.mm'})
  return String(Object(answer).result ?? answer) === 'true'
}
