import {getPaymentInfo} from '@app/payment/core/lastPayment'
import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useNewest} from '@app/runtime/screen/useNewest'
import {type NavigationProp, type ParamListBase, StackActions, useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {useContainer} from '../../core/containers'
import {openOrders} from '../../core/go'
import {type Confirmed, confirmPayment} from './confirmPayment'
import {followUp} from './followUp'
import type {PayResultPage} from './readPayResult'

/** Confirms a payment and leads on to what was bought. */
export function usePayResult(page: PayResultPage) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const container = useContainer()
  const {exit} = useRoot()
  const begin = useNewest()
  const [status, setStatus] = useState<Confirmed | 'pending'>('pending')
  const {orderNo, enterFrom} = page

  const leadOn = (confirmed: Confirmed) =>
    followUp(page, confirmed, {navigation, container, exit}, begin()).catch(reportError)

  /** A page that has lost its order takes the last payment's. */
  async function findOrder() {
    const last = await getPaymentInfo()
    if (last) {
      const {orderId: payOrderNo, payAppId, returnRnInfo} = last.config
      const params = {...page.params, payOrderNo, payAppId, ...returnRnInfo?.props}
      navigation.dispatch(StackActions.replace('vipStrategyPayResult', params))
      return
    }
    reportError(JSON.stringify({type: 'payResult orderNo missing', invalidRouteParams: container.launch.params}))
    setStatus('unknown')
    openOrders({enter_from: enterFrom})
  }

  async function confirm() {
    setStatus('pending')
    if (!orderNo && page.buyType === 'downgrade') {
      // Nothing was to be paid.
      if (!(await leadOn('downgrade'))) setStatus('success')
      return
    }
    if (!orderNo) {
      await findOrder()
      return
    }
    const confirmed = await confirmPayment(page)
    setStatus(confirmed)
    if (confirmed === 'success' || confirmed === 'downgrade') await leadOn(confirmed)
  }
  const start = useEffectEvent(() => void confirm())
  useEffect(() => start(), [])

  return {status, retry: () => void confirm(), leadOn, toOrder: () => openOrders({orderNo, enter_from: enterFrom})}
}
