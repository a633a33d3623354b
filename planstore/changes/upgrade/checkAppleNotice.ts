import {paymentApi} from '@app/payment/core/paymentApi'
import {pollOrder} from '@app/payment/result/pollOrder'
import {onHostEvent, readPayload} from '@app/runtime/bridge/hostEvents'
import {homeRoute, resetTo} from '../../common/afterChange/payNavigation'
import {protectModuleConfig} from '../../core/config'
import type {Container} from '../../core/containers'
import {withLoading} from '../../core/loading'
import type {DeviceRef} from '../../core/types'

const TRIES = 10

/** Only a delivered order counts: one that is merely paid may still be given back. */
async function ask(orderNo: string) {
  const answer = await paymentApi.getPayResult({orderNo, appleFlag: protectModuleConfig.appleFlag})
  return answer && {...answer, checkStatus: undefined}
}

/**
 * The App Store may charge and still tell the app that a purchase failed. Then the order is watched for a while, also when
 * its page is gone, and once it is delivered its container shows the camera with the new plan.
 */
export function checkAppleNotice(orderNo: string, device: Partial<DeviceRef>, container: Container): {remove(): void} {
  async function watch() {
    const poll = {ask, tries: TRIES, triesAfterMove: TRIES, pauseOnMove: 0}
    const {status} = await withLoading(pollOrder(orderNo, poll))
    if (status === 'success') resetTo(container, [homeRoute({device, rnKey: container.key})])
  }
  const listening = onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const {type, status} = readPayload(payload)
    if (type !== 'applePayNotice') return
    listening.remove()
    if (Number(status) !== 1) void watch()
  })
  return listening
}
