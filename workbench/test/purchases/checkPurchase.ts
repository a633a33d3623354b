import type {Fields} from '../../cloud/types'
import type {LedgerView} from '../../host/payment/ledger'
import type {BrowserPhone} from '../openPhone'
import type {PaymentTap, RandomWalk} from './runRandomWalk'

type Order = LedgerView['orders'][number]

/** Fetches the terms of the plan that an order bought: its next charge, renewal date and remaining days. */
async function fetchPlanTerms({orderNo, strategyId}: Order, phone: BrowserPhone) {
  const billing = await phone.callCloud('strategy.order.renewOrderBilling', {orderNo})
  const {orderBilling} = billing as {orderBilling: Fields[]}
  const plan = await phone.callCloud('vas.protect.StrategyDeviceListNeutral', {id: strategyId})
  const {nextDeductTime, remaindDays} = (plan as {strategyInfo: Fields}).strategyInfo
  return {later: Number(orderBilling[1]?.amount), renewsOn: String(nextDeductTime), days: String(remaindDays)}
}

const periods: Record<string, {name: string; unit: string}> = {
  '1 year': {name: 'Annual plan', unit: 'yr'},
  '1 month': {name: 'Monthly plan', unit: 'mo'},
  '3 months': {name: 'Monthly plan *3', unit: 'mo'},
}
const parseAmount = (text: string) => Number(text.replace(/[^\d.]/g, ''))
const laterChargePattern =
  /(?:then|After that,|free trial,|renews automatically for) (\D{0,3}[\d,]+(?:\.\d\d)?)(?:\/(\w+))?/g

/**
 * Whether the user paid twice for the same cameras. An order without cameras is for those of its page, so after another
 * paid order it always counts as a repeat.
 */
const isPaidTwice = (paid: Order[]) =>
  paid.some(({charges, devices}, index) => {
    const isAgain = (earlier: Order) => !devices.length || devices.some(device => earlier.devices.includes(device))
    return charges > 1 || paid.slice(0, index).some(isAgain)
  })

/** Compares what the user was told before and after a purchase with the server's data, and returns the differences. */
export async function checkPurchase({
  sellingPage,
  phone,
  taps,
  end,
  hasLeftResult,
  crashes,
}: RandomWalk): Promise<{hasBought: boolean; faults: string[]}> {
  // Turn off delays and lost responses.
  await phone.cloud({delayMs: 0, nextAnswers: {}})
  const faults = crashes.map(crash => `crashed: ${crash}`)
  const {orders} = await phone.ledger()
  const paid = orders.filter(({charges}) => charges)
  const isDone = /Success|Scene Agent/.test(end)
  if (isPaidTwice(paid)) faults.push(`charged more than once: ${paid.length} paid orders`)
  if (paid.some(({state}) => state === 'cancelled')) faults.push('charged a canceled order')
  const order = paid.at(-1)
  const isResultCorrect = isDone === (order?.state === 'delivered')
  // A missing result isn't a fault if the user left before it came.
  if (!isResultCorrect && (isDone || !hasLeftResult)) faults.push(`displayed "${end}" for ${JSON.stringify(orders)}`)
  const tap = taps.at(-1)
  if (!order || !tap) return {hasBought: false, faults}

  const now = (order.cents - (sellingPage.showsNetPrice ? (order.centsBack ?? 0) : 0)) / 100
  const {later, renewsOn, days} = await fetchPlanTerms(order, phone)
  const [grade = '', period = ''] = order.goods.split(', ')
  const {name = '', unit = ''} = periods[period] ?? {}
  const words = tap.offer.split('\n')
  // If only one grade is on sale, the page has no grade tabs, so use the order's.
  const tappedGrade = words.find(word => /^(Lite|Basic|Plus|Pro)$/.test(word)) ?? grade
  const isTapped = sellingPage.fixedGoods
    ? order.goods === sellingPage.fixedGoods
    : tappedGrade.replace('Lite', 'Entry') === grade && words.includes(name)
  if (!isTapped) faults.push(`selected "${tap.offer}", but bought ${order.goods}`)
  if (!isPriceCorrect(tap, now, unit)) faults.push(`displayed "${tap.price || tap.offer}", but charged ${now}`)

  if (!order.renews) return {hasBought: true, faults}
  const terms = [...tap.text.matchAll(laterChargePattern)]
  for (const [sentence, amount = '', each = unit] of [...terms, ...end.matchAll(laterChargePattern)])
    if (parseAmount(amount) !== later || each !== unit)
      faults.push(`displayed "${sentence}", but the next charge is ${later}/${unit}`)
  // By paying, the user agrees to later charges, so the page must show their price if it differs from the first.
  if (later !== now && !terms.length && !hasPrice(tap, later, unit))
    faults.push(`did not display the next charge of ${later}`)
  if (!/automatically/.test(tap.text)) faults.push('did not display that the plan renews')
  const day = /Renews on: (\S+)$/m.exec(tap.offer)?.[1] ?? renewsOn
  if (day !== renewsOn) faults.push(`displayed "Renews on: ${day}", but renews on ${renewsOn}`)
  const freeDays = /(\d+)-day free trial/.exec(tap.text)?.[1] ?? days
  if (freeDays !== days) faults.push(`displayed ${freeDays} free days, but there are ${days}`)
  return {hasBought: true, faults}
}

const hasPrice = ({offer, text}: PaymentTap, amount: number, unit: string) =>
  `${offer}\n${text}`.replace(/[ ,]/g, '').includes(`$${amount.toFixed(2).replace('.00', '')}/${unit}`)

/**
 * Whether the displayed price matches the charge. Some pages leave the total to the App Store, so there the offer must
 * show the price or be free at first.
 */
const isPriceCorrect = (tap: PaymentTap, amount: number, unit: string) =>
  tap.price
    ? parseAmount(tap.price) === amount
    : hasPrice(tap, amount, unit) || (amount === 0 && /free/i.test(tap.text))
