import type {Fields} from '../../cloud/types'
import type {LedgerView} from '../../host/payment/ledger'
import type {BrowserPhone} from '../openPhone'
import {isSuccess} from './recognizeView'
import type {PaymentTap, RandomWalk} from './runRandomWalk'
import type {SellingPage} from './sellingPages'

type Order = LedgerView['orders'][number]

/** Compares what the user was told before and after a purchase with the server's data, and returns the differences. */
export async function checkPurchase(walk: RandomWalk): Promise<{hasBought: boolean; faults: string[]}> {
  const {phone, sellingPage, tap, end, crashes} = walk
  // Turn off delays and lost responses.
  await phone.cloud({delayMs: 0, nextAnswers: {}})
  const orders = await phone.orders()
  const paidOrders = orders.filter(({charges}) => charges > 0)
  const faults = [
    ...crashes.map(crash => `crashed: ${crash}`),
    ...findPaymentFaults(paidOrders),
    ...findResultFaults(walk, orders),
  ]
  // The page for changing a plan also lists the current plan and cheaper ones, for which users can't pay.
  const isChangePage = /^Modify Subscription$/m.test(end)
  if (!tap && !isChangePage) faults.push(`found no way to pay on "${end}"`)

  const order = paidOrders.at(-1)
  if (!order || !tap) return {hasBought: false, faults}
  faults.push(...findOfferFaults(tap, order, sellingPage))
  if (order.renews) {
    const terms = await fetchPlanTerms(order, phone)
    faults.push(...findRenewalFaults({tap, end, terms, order, sellingPage}))
  }
  return {hasBought: true, faults}
}

function findPaymentFaults(paidOrders: Order[]): string[] {
  const faults: string[] = []
  if (isPaidTwice(paidOrders)) faults.push(`charged more than once: ${paidOrders.length} paid orders`)
  if (paidOrders.some(({state}) => state === 'cancelled')) faults.push('charged a canceled order')
  return faults
}

/** Whether the user paid twice for the same cameras. */
const isPaidTwice = (paidOrders: Order[]) =>
  paidOrders.some((order, index) => order.charges > 1 || isRepeated(order, paidOrders.slice(0, index)))

function isRepeated({devices}: Order, earlierOrders: Order[]): boolean {
  // Some pages order without naming the cameras. As a walk buys from a single page, they are the same as before.
  if (devices.length === 0) return earlierOrders.length > 0
  return earlierOrders.some(earlier => devices.some(device => earlier.devices.includes(device)))
}

/** Checks that the result page reports a success if the last paid order was delivered, and only then. */
function findResultFaults({end, hasLeftResult}: RandomWalk, orders: Order[]): string[] {
  const lastPaidOrder = orders.findLast(({charges}) => charges > 0)
  const showsSuccess = isSuccess(end)
  const isDelivered = lastPaidOrder?.state === 'delivered'
  if (showsSuccess === isDelivered) return []
  // A missing result isn't a fault if the user left before it came.
  if (!showsSuccess && hasLeftResult) return []
  const fault = showsSuccess ? 'success without a delivered order' : 'no success for a delivered order'
  return [`${fault}: displayed "${end}" for ${JSON.stringify(orders)}`]
}

/** Checks that the user got the offer that they had selected, for the price that was shown. */
function findOfferFaults(tap: PaymentTap, order: Order, sellingPage: SellingPage): string[] {
  const faults: string[] = []
  if (!isSelectedOffer(tap, order, sellingPage)) faults.push(`selected "${tap.offer}", but bought ${order.goods}`)
  const expectedPrice = getExpectedPrice(order, sellingPage)
  if (!isPriceCorrect(tap, expectedPrice, getPeriod(order).unit))
    faults.push(`displayed "${tap.price || tap.offer}" instead of ${expectedPrice}`)
  return faults
}

function isSelectedOffer({offer}: PaymentTap, {goods}: Order, {fixedGoods}: SellingPage): boolean {
  if (fixedGoods) return goods === fixedGoods
  const [grade = ''] = goods.split(', ')
  const lines = offer.split('\n')
  // If only one grade is on sale, the page has no grade tabs, so use the order's.
  const selectedGrade = lines.find(line => /^(Lite|Basic|Plus|Pro)$/.test(line)) ?? grade
  // The server calls the Lite grade "Entry".
  return selectedGrade.replace('Lite', 'Entry') === grade && lines.includes(getPeriod({goods}).name)
}

/** Names of the plans' periods in the app, and the units of their prices, by the name of the period in the ledger. */
const periods: Record<string, {name: string; unit: string}> = {
  '1 year': {name: 'Annual plan', unit: 'yr'},
  '1 month': {name: 'Monthly plan', unit: 'mo'},
  '3 months': {name: 'Monthly plan *3', unit: 'mo'},
}

/** Returns the period of an order, whose goods are named like "Plus, 1 year, 2 cameras". */
function getPeriod({goods}: Pick<Order, 'goods'>) {
  const [, period = ''] = goods.split(', ')
  return periods[period] ?? {name: '', unit: ''}
}

/** Returns the price that the selling page has to show for the first charge of an order. */
function getExpectedPrice({cents, centsBack = 0}: Order, {showsNetPrice}: SellingPage): number {
  return (showsNetPrice ? cents - centsBack : cents) / 100
}

/**
 * Whether the displayed price matches the charge. Some pages leave the total to the App Store, so there the offer must
 * show the price or be free at first.
 */
function isPriceCorrect(tap: PaymentTap, amount: number, unit: string): boolean {
  if (tap.price) return parseAmount(tap.price) === amount
  const isFree = amount === 0 && /free/i.test(tap.text)
  return isFree || showsPrice(tap, amount, unit)
}

const parseAmount = (text: string) => Number(text.replace(/[^\d.]/g, ''))

/** Whether the user saw a price per period, such as "$5.99/mo". */
function showsPrice({offer, text}: PaymentTap, amount: number, unit: string): boolean {
  const price = `$${amount.toFixed(2).replace('.00', '')}/${unit}`
  return `${offer}\n${text}`.replace(/[ ,]/g, '').includes(price)
}

interface PlanTerms {
  nextCharge: number
  renewalDate: string
  remainingDays: string
}

/** Fetches the terms of the plan that an order bought. */
async function fetchPlanTerms({orderNo, strategyId}: Order, phone: BrowserPhone): Promise<PlanTerms> {
  const billing = await phone.callCloud('strategy.order.renewOrderBilling', {orderNo})
  const [, secondPeriod] = (billing as {orderBilling: Fields[]}).orderBilling
  const plan = await phone.callCloud('vas.protect.StrategyDeviceListNeutral', {id: strategyId})
  const {nextDeductTime, remaindDays} = (plan as {strategyInfo: Fields}).strategyInfo
  return {
    nextCharge: Number(secondPeriod?.amount),
    renewalDate: String(nextDeductTime),
    remainingDays: String(remaindDays),
  }
}

interface Renewal {
  tap: PaymentTap
  /** Text shown after the purchase. */
  end: string
  terms: PlanTerms
  order: Order
  sellingPage: SellingPage
}

/** Checks what the user was told about later charges, the renewal and the free trial. */
function findRenewalFaults({tap, end, terms, order, sellingPage}: Renewal): string[] {
  const faults: string[] = []
  const {unit} = getPeriod(order)
  const {nextCharge, renewalDate, remainingDays} = terms
  const chargesBefore = [...tap.text.matchAll(laterChargePattern)]
  const chargesAfter = [...end.matchAll(laterChargePattern)]
  for (const [sentence, amount = '', displayedUnit = unit] of [...chargesBefore, ...chargesAfter]) {
    if (parseAmount(amount) !== nextCharge || displayedUnit !== unit)
      faults.push(`displayed "${sentence}", but the next charge is ${nextCharge}/${unit}`)
  }

  // By paying, the user agrees to later charges, so the page must show their price if it differs from the first.
  const isSamePrice = nextCharge === getExpectedPrice(order, sellingPage)
  if (!isSamePrice && chargesBefore.length === 0 && !showsPrice(tap, nextCharge, unit))
    faults.push(`did not display the next charge of ${nextCharge}`)
  if (!tap.text.includes('automatically')) faults.push('did not display that the plan renews')

  const [, displayedDate] = /Renews on: (\S+)$/m.exec(tap.offer) ?? []
  if (displayedDate && displayedDate !== renewalDate)
    faults.push(`displayed "Renews on: ${displayedDate}", but renews on ${renewalDate}`)
  const [, freeDays] = /(\d+)-day free trial/.exec(tap.text) ?? []
  if (freeDays && freeDays !== remainingDays)
    faults.push(`displayed ${freeDays} free days, but there are ${remainingDays}`)
  return faults
}

/** Announcement of a later charge, with its amount and its unit, such as "then US$59.99/yr". */
const laterChargePattern =
  /(?:then|After that,|free trial,|renews automatically for) (\D{0,3}[\d,]+(?:\.\d\d)?)(?:\/(\w+))?/g
