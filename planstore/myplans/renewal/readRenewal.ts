import {number, text} from '@app/runtime/read/fields'
import {planPeriod} from '../../common/plans/planPeriod'
import type {RenewInfo} from '../../core/services/orders'
import {businessText} from '../../core/texts/businessText'

/** Services whose year has 366 days. For all others it is 12 months of 31 days. */
const longYears = ['networkCardStrategy', 'petCareStrategy']

const payNames: Record<string, string> = {card: 'Card', paypal: 'PayPal', applepay: 'Apple', apple: 'Apple'}

/** Formats a billing cycle without a number, such as "Monthly". */
export function billingCycle(seconds: unknown, chargeType: string): string {
  const {unit} = planPeriod(number(seconds) ?? 0, longYears.includes(chargeType) ? 366 : undefined)
  return businessText(`time.${unit}`, {param0: ''}).trim()
}

/** Parses a renewing plan's payment information into the rows that its screen shows. */
export function readRenewal(answer: RenewInfo, chargeType: string) {
  const {payWay, subDate, serviceTime, orderNo, payVersion} = answer
  const payType = text(answer.payType).toLowerCase()
  // The suffix after the underscore counts the billing periods.
  const [order = ''] = text(orderNo).split('_')
  const rows = [
    {
      label: 'myService.order.payment',
      value: (Object.hasOwn(payNames, payType) && payNames[payType]) || text(answer.payType),
    },
    {label: 'creditCardPay.str2', value: text(payWay) && `**** **** **** **** ${payWay}`},
    {label: 'strategy.subscribeTime', value: text(subDate)},
    {label: 'strategy.deductionPeriod', value: number(serviceTime) ? billingCycle(serviceTime, chargeType) : ''},
    {label: 'myService.order.orderNo', value: order},
  ]
  return {
    rows: rows.filter(({value}) => value),
    order,
    isCard: payType === 'card',
    contract: payVersion === 'stripe_v2' ? ('new' as const) : ('old' as const),
  }
}
