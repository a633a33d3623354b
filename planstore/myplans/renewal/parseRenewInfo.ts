import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toPlanPeriod} from '../../common/plans/toPlanPeriod'
import type {RenewInfo} from '../../core/services/orders'
import {businessText} from '../../core/texts/businessText'

/** Services whose yearly plans last 366 days. For all others, a year is 12 months of 31 days. */
const servicesWithLongYear = ['networkCardStrategy', 'petCareStrategy']

const paymentMethodNames: Record<string, string> = {card: 'Card', paypal: 'PayPal', applepay: 'Apple', apple: 'Apple'}

/** Formats a billing cycle without a number, such as "Monthly". */
export function formatBillingCycle(seconds: unknown, chargeType: string): string {
  const {unit} = toPlanPeriod(parseNumber(seconds) ?? 0, servicesWithLongYear.includes(chargeType) ? 366 : undefined)
  return businessText(`time.${unit}`, {param0: ''}).trim()
}

/** Parses a renewing plan's payment information into the rows that its screen shows. */
export function parseRenewInfo(answer: RenewInfo, chargeType: string) {
  const {payWay, subDate, serviceTime, orderNo, payVersion} = answer
  const payType = parseString(answer.payType).toLowerCase()
  // Leave out the suffix after the underscore, which counts the billing periods.
  const [order = ''] = parseString(orderNo).split('_')
  const rows = [
    {
      label: 'myService.order.payment',
      value: (Object.hasOwn(paymentMethodNames, payType) && paymentMethodNames[payType]) || parseString(answer.payType),
    },
    {label: 'creditCardPay.str2', value: parseString(payWay) && `**** **** **** **** ${payWay}`},
    {label: 'strategy.subscribeTime', value: parseString(subDate)},
    {
      label: 'strategy.deductionPeriod',
      value: parseNumber(serviceTime) ? formatBillingCycle(serviceTime, chargeType) : '',
    },
    {label: 'myService.order.orderNo', value: order},
  ]
  return {
    rows: rows.filter(({value}) => value),
    order,
    isCard: payType === 'card',
    contract: payVersion === 'stripe_v2' ? ('new' as const) : ('old' as const),
  }
}
