import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toPlanPeriod} from '../../common/plans/toPlanPeriod'
import type {RenewInfo} from '../../core/services/orders'
import {businessText} from '../../core/texts/businessText'

/** Names of the payment methods by the server's key in lower case. Others are shown as the server sends them. */
const paymentMethodNames = new Map([
  ['card', 'Card'],
  ['paypal', 'PayPal'],
  ['applepay', 'Apple'],
  ['apple', 'Apple'],
])

/** Services whose yearly plans last 366 days. For all others, a year is 12 months of 31 days. */
const servicesWithCalendarYear = ['networkCardStrategy', 'petCareStrategy']
const CALENDAR_YEAR_DAYS = 366

/** Formats a billing cycle without a number, such as "Monthly". */
export function formatBillingCycle(seconds: unknown, chargeType: string): string {
  const yearDays = servicesWithCalendarYear.includes(chargeType) ? CALENDAR_YEAR_DAYS : undefined
  const {unit} = toPlanPeriod(parseNumber(seconds) ?? 0, yearDays)
  return businessText(`time.${unit}`, {param0: ''}).trim()
}

export interface RenewInfoRow {
  /** Translation key. */
  label: string
  value: string
  /** Whether to show a button that copies the value. */
  canCopy?: boolean
}

export interface ParsedRenewInfo {
  rows: RenewInfoRow[]
  order: string
  /** Whether the plan is paid for with a card, which the user can change. */
  isCard: boolean
  /** Version of the contract that the card belongs to. */
  contract: 'new' | 'old'
}

/** Parses a renewing plan's payment information into the rows that its screen shows. */
export function parseRenewInfo(response: RenewInfo, chargeType: string): ParsedRenewInfo {
  const payType = parseString(response.payType)
  const payTypeKey = payType.toLowerCase()
  const lastCardDigits = parseString(response.payWay)
  const {serviceTime} = response
  // Leave out the suffix after the underscore, which counts the billing periods.
  const [order = ''] = parseString(response.orderNo).split('_')
  const rows: RenewInfoRow[] = [
    {label: 'myService.order.payment', value: paymentMethodNames.get(payTypeKey) ?? payType},
    {label: 'creditCardPay.str2', value: lastCardDigits ? `**** **** **** **** ${lastCardDigits}` : ''},
    {label: 'strategy.subscribeTime', value: parseString(response.subDate)},
    {
      label: 'strategy.deductionPeriod',
      value: parseNumber(serviceTime) ? formatBillingCycle(serviceTime, chargeType) : '',
    },
    {label: 'myService.order.orderNo', value: order, canCopy: true},
  ]
  return {
    rows: rows.filter(({value}) => value !== ''),
    order,
    isCard: payTypeKey === 'card',
    contract: response.payVersion === 'stripe_v2' ? 'new' : 'old',
  }
}
