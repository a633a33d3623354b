import {formatDevice, type PaidDevice} from '@app/payment/core/formatDevice'
import {getPaymentFailure} from '@app/payment/core/getPaymentFailure'
import {paymentApi} from '@app/payment/core/paymentApi'
import type {PurchaseTraits} from '@app/payment/core/types'
import {loadEarlierPayments, preventRepeatPurchase} from '@app/payment/result/preventRepeatPurchase'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {delay} from '@app/runtime/utils/timing'
import {toast} from '@app/ui/toast'
import {lensKey} from '../../../core/cameraKeys'
import {type Container, unpayOrder} from '../../../core/containers'
import {PayType} from '../../../core/goods/types'
import {showLoading} from '../../../core/loading'
import type {CreatedOrder} from '../../../core/services/orders'
import type {Id} from '../../../core/types'
import type {TappedOffer} from './isOfferStillValid'
import {purchaseQuestions} from './purchaseQuestions'
import {getDefaultResultPage, type Payment, runPayment} from './runPayment'
import {withOrderLock} from './withOrderLock'

/**
 * Single purchase, with the details from the time of the tap. Later changes on the page don't affect what is bought.
 */
export interface OfferPurchase {
  /** Offer to buy. If the order costs more than its `shown` amount, the user has to confirm it. */
  tapped: TappedOffer
  payAppId: string
  /** Cameras that the plan is for. */
  devices: readonly (Partial<PaidDevice> | null | undefined)[]
  /**
   * ID of the running plan that the purchase replaces. It identifies a repeated change, even if the user starts it from
   * another camera of the plan.
   */
  plan?: Id | undefined
  /** Returns whether the page still sells the offer on the displayed terms. If not, it also tells the user. */
  isStillOffered(): Promise<boolean>
  order(): Promise<CreatedOrder>
  /** Returns the details for paying the order. */
  payment(order: CreatedOrder): Omit<Payment, 'order' | 'goods' | 'payAppId' | 'traits'>
  /** Explains to the user why nothing was bought. */
  onRefused(failure: unknown): unknown
}

/**
 * Time in milliseconds until the next page covers the selling one. A tap in between would cancel the order that is
 * being paid.
 */
const OPENING_DELAY_MS = 1000

const inCents = (amount: unknown) => Math.round(Number(amount) * 100)
/**
 * Returns the question to ask if an order costs more than displayed. The App Store sets its own prices, so they aren't
 * compared.
 */
function getPriceQuestion({finalAmount, lacksOffer}: CreatedOrder, {tapped, payAppId}: OfferPurchase) {
  if (payAppId === PayType.APPLE_PAY) return lacksOffer ? 'lacksOffer' : undefined
  return inCents(finalAmount) > inCents(tapped.shown) + 1 ? 'costsMore' : undefined
}

function getPurchaseTraits({tapped, payAppId, devices, plan}: OfferPurchase): PurchaseTraits {
  const {goodsId, goodsType, salePrice, currency} = tapped.goods
  const all = devices.flatMap(device => {
    const paid = formatDevice(device)
    return paid ? lensKey(paid) : []
  })
  const cameras = [...new Set(plan ? [...all, `plan ${plan}`] : all)].sort()
  const offer = JSON.stringify([goodsId, payAppId, tapped.shown, salePrice, currency, cameras])
  return {cameras, offer, service: goodsType, isChange: Boolean(plan)}
}

/**
 * Creates the order for the tapped offer and starts its payment. Calls during another purchase are ignored. Errors are
 * shown to the user, so the promise never rejects.
 */
export async function purchaseOffer(purchase: OfferPurchase, container: Container): Promise<void> {
  const {tapped, payAppId} = purchase
  const traits = getPurchaseTraits(purchase)
  const ask = container.dialogs.question?.ask
  const screen = () => container.navigation?.getCurrentRoute()?.key
  const sellingScreen = screen()

  /**
   * Runs one step of the purchase with the container locked. A question to the user ends the step, and the answer
   * starts the next one.
   */
  const step = (work: (onOpen: () => void) => Promise<unknown>) =>
    withOrderLock(container, async onOpen => {
      try {
        await work(onOpen)
      } catch (failure) {
        unpayOrder({err: failure, lastRnKey: container.key})
        await purchase.onRefused(failure)
      }
    })
  /** Cancels the order. If it stayed open, it would block the next one. */
  const giveUp = ({orderNo}: CreatedOrder) => void paymentApi.cancelOrder({orderNo}).catch(reportError)
  const payLater = (order: CreatedOrder) => () => void step(onOpen => pay(order, onOpen))

  async function pay(order: CreatedOrder, onOpen: () => void): Promise<void> {
    const payment = {...purchase.payment(order), traits, order, goods: tapped.goods, payAppId}
    let hideLoading = () => {}
    let isHandedOver = false
    try {
      await runPayment(payment, () => {
        onOpen()
        isHandedOver = true
        // App Store purchases show a loading overlay of their own.
        if (payAppId !== PayType.APPLE_PAY) hideLoading = showLoading()
      })
      if (isHandedOver) await delay(OPENING_DELAY_MS)
    } catch (failure) {
      hideLoading()
      handleFailure(order, failure)
    } finally {
      hideLoading()
    }
  }

  function handleFailure(order: CreatedOrder, failure: unknown) {
    switch (getPaymentFailure(failure)) {
      case 'missingApp':
      case 'noAppStore':
        // `PaymentErrorForPayType` has already told the user why.
        giveUp(order)
        break
      case 'unsupported':
      case 'refused':
        throw failure
      case 'declined':
        toast.info(t('error.operateFail'))
        break
      case 'notStarted':
        ask?.(purchaseQuestions.retryPayment(order, container.launch.enter_from, payLater(order)))
    }
  }

  await step(async onOpen => {
    const earlier = await loadEarlierPayments(traits)
    /** Returns whether to stop selling, because an earlier payment may have succeeded. */
    const shouldStopSelling = async () =>
      (await preventRepeatPurchase({...traits, resultPage: getDefaultResultPage()})) ||
      (earlier.length > 0 && screen() !== sellingScreen)
    if (!(await purchase.isStillOffered()) || (await shouldStopSelling())) return
    const order = await purchase.order()
    // The server creates no second order while the first one is open, so the earlier one has been paid or canceled by
    // now.
    if (await shouldStopSelling()) return giveUp(order)
    const kind = getPriceQuestion(order, purchase)
    if (kind) ask?.(purchaseQuestions[kind](order, tapped, payLater(order), () => giveUp(order)))
    else await pay(order, onOpen)
  })
}
