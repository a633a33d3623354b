import {formatDevice, type PaidDevice} from '@app/payment/core/formatDevice'
import {getPaymentFailure} from '@app/payment/core/getPaymentFailure'
import {paymentApi} from '@app/payment/core/paymentApi'
import type {PurchaseTraits} from '@app/payment/core/types'
import {loadEarlierPayments, preventRepeatPurchase} from '@app/payment/result/preventRepeatPurchase'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {lensKey} from '../../../core/cameraKeys'
import {type Container, type DialogQuestion, unpayOrder} from '../../../core/containers'
import {PayType} from '../../../core/goods/types'
import type {CreatedOrder} from '../../../core/services/orders'
import type {Id} from '../../../core/types'
import type {TappedOffer} from './isOfferStillValid'
import {buildHigherPriceQuestion, buildRegularPriceQuestion, buildRetryQuestion} from './purchaseQuestions'
import {getDefaultResultPage, type Payment, runPayment} from './runPayment'
import {withOrderLock} from './withOrderLock'

/**
 * Single purchase, with the details from the time of the tap. Later changes on the page don't affect what is bought.
 */
export interface OfferPurchase {
  /** Offer to buy. If the order costs more than its `shownTotal`, the user has to confirm it. */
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
  placeOrder(): Promise<CreatedOrder>
  /** Returns the details for paying the order. */
  getPaymentDetails(order: CreatedOrder): Omit<Payment, 'order' | 'goods' | 'payAppId' | 'traits'>
  /** Explains to the user why nothing was bought. */
  onRefused(failure: unknown): unknown
}

/** Purchase in progress, with what applied when the user tapped. */
interface StartedPurchase {
  purchase: OfferPurchase
  container: Container
  traits: PurchaseTraits
  /** Route key of the screen that sells the offer. */
  sellingScreen: string | undefined
  /** Asks the user in the container's dialog. Undefined if the dialog isn't mounted. */
  ask: ((question: DialogQuestion) => void) | undefined
}

/**
 * Creates the order for the tapped offer and starts its payment. Calls during another purchase are ignored. Errors are
 * shown to the user, so the promise never rejects.
 */
export async function purchaseOffer(purchase: OfferPurchase, container: Container): Promise<void> {
  const started: StartedPurchase = {
    purchase,
    container,
    traits: getPurchaseTraits(purchase),
    sellingScreen: getCurrentScreen(container),
    ask: container.dialogs.question?.ask,
  }
  await runLocked(started, onPaymentOpens => orderAndPay(started, onPaymentOpens))
}

function getPurchaseTraits({tapped, payAppId, devices, plan}: OfferPurchase): PurchaseTraits {
  const {goodsId, goodsType, salePrice, currency} = tapped.goods
  const keys = devices
    .map(device => formatDevice(device))
    .filter(device => device !== undefined)
    .map(device => lensKey(device))
  // Purchases that replace the same plan count as purchases for the same camera.
  if (plan) keys.push(`plan ${plan}`)
  const cameras = [...new Set(keys)].sort()
  const offer = JSON.stringify([goodsId, payAppId, tapped.shownTotal, salePrice, currency, cameras])
  return {cameras, offer, service: goodsType, isChange: Boolean(plan)}
}

const getCurrentScreen = (container: Container) => container.navigation?.getCurrentRoute()?.key

/**
 * Runs a part of the purchase with the container locked, and explains its failure to the user. A question to the user
 * ends the part, and the answer may start another one.
 */
function runLocked(
  {purchase, container}: StartedPurchase,
  work: (onPaymentOpens: () => void) => Promise<void>,
): Promise<unknown> {
  return withOrderLock(container, async onPaymentOpens => {
    try {
      await work(onPaymentOpens)
    } catch (failure) {
      unpayOrder({err: failure, lastRnKey: container.key})
      await purchase.onRefused(failure)
    }
  })
}

async function orderAndPay(started: StartedPurchase, onPaymentOpens: () => void): Promise<void> {
  const {purchase, traits, ask} = started
  const earlierPayments = await loadEarlierPayments(traits)
  const hasEarlierPayments = earlierPayments.length > 0
  if (!(await purchase.isStillOffered())) return
  if (await mayBePaidAlready(started, hasEarlierPayments)) return

  const order = await purchase.placeOrder()
  // The server creates no second order while the first one is open, so the earlier one has been paid or canceled by
  // now.
  if (await mayBePaidAlready(started, hasEarlierPayments)) {
    cancelOrder(order)
    return
  }

  const priceQuestion = getPriceQuestion(started, order)
  if (priceQuestion) ask?.(priceQuestion)
  else await payOrder(started, order, onPaymentOpens)
}

/**
 * Whether to stop the purchase, because an earlier payment for these cameras may have succeeded. The user then sees the
 * result of that payment, which either opens now or has opened by itself since the tap.
 */
async function mayBePaidAlready(started: StartedPurchase, hasEarlierPayments: boolean): Promise<boolean> {
  const {traits, container, sellingScreen} = started
  const hasOpenedResult = await preventRepeatPurchase({...traits, resultPage: getDefaultResultPage()})
  if (hasOpenedResult) return true
  // If the result has opened by itself, `preventRepeatPurchase` may ignore that payment, because the user has seen it.
  // In this case, the selling screen is no longer in front.
  return hasEarlierPayments && getCurrentScreen(container) !== sellingScreen
}

/** Cancels an order that won't be paid. If it stayed open, it would block the next one. */
function cancelOrder({orderNo}: CreatedOrder) {
  void paymentApi.cancelOrder({orderNo}).catch(reportError)
}

/** Returns the question to ask before the payment if an order costs more than displayed. */
function getPriceQuestion(started: StartedPurchase, order: CreatedOrder): DialogQuestion | undefined {
  const {tapped, payAppId} = started.purchase
  const answers = {onAccept: () => payAfterQuestion(started, order), onDecline: () => cancelOrder(order)}
  // The App Store sets its own prices, so they aren't compared.
  if (payAppId === PayType.APPLE_PAY) return order.lacksOffer ? buildRegularPriceQuestion(tapped, answers) : undefined
  // Rounding may add a cent.
  const isHigher = toWholeCents(order.finalAmount) > toWholeCents(tapped.shownTotal) + 1
  return isHigher ? buildHigherPriceQuestion(order, tapped, answers) : undefined
}

const toWholeCents = (amount: unknown) => Math.round(Number(amount) * 100)

function payAfterQuestion(started: StartedPurchase, order: CreatedOrder) {
  void runLocked(started, onPaymentOpens => payOrder(started, order, onPaymentOpens))
}

async function payOrder(started: StartedPurchase, order: CreatedOrder, onPaymentOpens: () => void): Promise<void> {
  const {purchase, traits} = started
  const {tapped, payAppId} = purchase
  const payment = {...purchase.getPaymentDetails(order), traits, order, goods: tapped.goods, payAppId}
  try {
    await runPayment(payment, onPaymentOpens)
  } catch (failure) {
    handlePaymentFailure(started, order, failure)
  }
}

/** Reacts to a failed payment. Throws the failure if the selling page has to explain it. */
function handlePaymentFailure(started: StartedPurchase, order: CreatedOrder, failure: unknown) {
  const {container, ask} = started
  switch (getPaymentFailure(failure)) {
    case 'missingApp':
    case 'noAppStore':
      // `PaymentErrorForPayType` has already told the user why.
      cancelOrder(order)
      break
    case 'unsupported':
    case 'refused':
      throw failure
    case 'declined':
      toast.info(t('error.operateFail'))
      break
    case 'notStarted':
      ask?.(buildRetryQuestion(order, container.launch.enter_from, () => payAfterQuestion(started, order)))
  }
}
