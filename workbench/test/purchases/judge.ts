import type {Page} from 'playwright-core'
import type {Fields} from '../../cloud/types'
import type {Workbench} from '../../page/workbench'
import {ledger} from '../journey'
import type {Tap, Walk} from './walk'

declare const workbench: Workbench

type Order = Awaited<ReturnType<typeof ledger>>[number]

/** What the cloud says of the plan that an order brought, and of its later charges. */
async function truthOf({orderNo, strategyId}: Order, page: Page) {
  const ask = (method: string, data: object) =>
    page.evaluate(([method, data]) => workbench.phone.askCloud(method, data), [method, data] as const)
  const {orderBilling} = (await ask('strategy.order.renewOrderBilling', {orderNo})) as {orderBilling: Fields[]}
  const plan = (await ask('vas.protect.StrategyDeviceListNeutral', {id: strategyId})) as {strategyInfo: Fields}
  const {nextDeductTime, remaindDays} = plan.strategyInfo
  return {later: Number(orderBilling[1]?.amount), renewsOn: String(nextDeductTime), days: String(remaindDays)}
}

const periods: Record<string, {name: string; unit: string}> = {
  'a year': {name: 'Annual plan', unit: 'yr'},
  'a month': {name: 'Monthly plan', unit: 'mo'},
  '93 days': {name: 'Monthly plan *3', unit: 'mo'},
}
const amountIn = (text: string) => Number(text.replace(/[^\d.]/g, ''))
const laterCharges = /(?:then|After that,|free trial,|renews automatically for) (\D{0,3}[\d,]+(?:\.\d\d)?)(?:\/(\w+))?/g

/** Who comes back to choose other cameras buys something else. An order without cameras is for those of its page. */
const isPaidTwice = (paid: Order[]) =>
  paid.some(({charges, devices}, place) => {
    const isAgain = (earlier: Order) => !devices.length || devices.some(device => earlier.devices.includes(device))
    return charges > 1 || paid.slice(0, place).some(isAgain)
  })

/** What was told, before a purchase or after it, and isn't so. */
export async function judge({
  way,
  page,
  taps,
  end,
  hasLeftResult,
  crashes,
}: Walk): Promise<{hasBought: boolean; faults: string[]}> {
  // From here on the cloud is well again.
  await page.evaluate(() => phone.cloud({delayMs: 0, next: {method: 'none'}}))
  const faults = crashes.map(crash => `crashed: ${crash}`)
  const orders = await ledger(page)
  const paid = orders.filter(({charges}) => charges)
  const isDone = /Success|Scene Agent/.test(end)
  if (isPaidTwice(paid)) faults.push(`charged ${paid.length} orders`)
  if (paid.some(({state}) => state === 'cancelled')) faults.push('charged an order that was given up')
  const order = paid.at(-1)
  const isTold = isDone === (order?.state === 'delivered')
  // Whoever doesn't wait, and does not ask again, has seen no result.
  if (!isTold && (isDone || !hasLeftResult)) faults.push(`"${end}" is told of ${JSON.stringify(orders)}`)
  const tap = taps.at(-1)
  if (!order || !tap) return {hasBought: false, faults}

  const now = (order.cents - (way.isNet ? (order.centsBack ?? 0) : 0)) / 100
  const {later, renewsOn, days} = await truthOf(order, page)
  const [grade = '', period = ''] = order.goods.split(', ')
  const {name = '', unit = ''} = periods[period] ?? {}
  const words = tap.offer.split('\n')
  // A single grade stands in no list of grades.
  const tappedGrade = words.find(word => /^(Lite|Basic|Plus|Pro)$/.test(word)) ?? grade
  const isTapped = way.sells
    ? order.goods === way.sells
    : tappedGrade.replace('Lite', 'Entry') === grade && words.includes(name)
  if (!isTapped) faults.push(`"${tap.offer}" was tapped, and ${order.goods} was bought`)
  if (!costs(tap, now, unit)) faults.push(`"${tap.price || tap.offer}" stood there, and ${now} was charged`)

  if (!order.renews) return {hasBought: true, faults}
  const terms = [...tap.text.matchAll(laterCharges)]
  for (const [sentence, amount = '', each = unit] of [...terms, ...end.matchAll(laterCharges)])
    if (amountIn(amount) !== later || each !== unit) faults.push(`"${sentence}" is told, and ${later}/${unit} follows`)
  // Whoever pays has agreed to that, so it stood there before.
  if (later !== now && !terms.length && !hasPrice(tap, later, unit)) faults.push(`nobody told that ${later} follows`)
  if (!/automatically/.test(tap.text)) faults.push('nobody told that it renews')
  const day = /Renews on: (\S+)$/m.exec(tap.offer)?.[1] ?? renewsOn
  if (day !== renewsOn) faults.push(`"Renews on: ${day}" is told, and that is on ${renewsOn}`)
  const freeDays = /(\d+)-day free trial/.exec(tap.text)?.[1] ?? days
  if (freeDays !== days) faults.push(`${freeDays} days are told to be free, and ${days} are`)
  return {hasBought: true, faults}
}

const hasPrice = ({offer, text}: Tap, amount: number, unit: string) =>
  `${offer}\n${text}`.replace(/[ ,]/g, '').includes(`$${amount.toFixed(2).replace('.00', '')}/${unit}`)

/** Where no total stands, the App Store names it once more: then the offer has its price, or is free at first. */
const costs = (tap: Tap, amount: number, unit: string) =>
  tap.price ? amountIn(tap.price) === amount : hasPrice(tap, amount, unit) || (amount === 0 && /free/i.test(tap.text))
