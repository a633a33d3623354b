import {number, text} from '@app/runtime/read/fields'
import {planPeriod} from '../../common/plans/planPeriod'
import type {RenewInfo} from '../../core/services/orders'
import {businessText} from '../../core/texts/businessText'

/** These services count a year as 366 days, the others as twelve months of 31. */
const longYears = ['networkCardStrategy', 'petCareStrategy']

const payNames: Record<string, string> = {card: 'Card', paypal: 'PayPal', applepay: 'Apple', apple: 'Apple'}

/** The bare word: "month". */
export function billingCycle(seconds: unknown, chargeType: string): string {
  const {unit} = planPeriod(number(seconds) ?? 0, longYears.includes(chargeType) ? 366 : undefined)
  return businessText(`time.${unit}`, {param0: ''}).trim()
}

/** How a renewing plan is paid, as its page shows it. */
export function readRenewal(answer: RenewInfo, chargeType: string) {
  const {payWay, subDate, serviceTime, orderNo, payVersion} = answer
  const payType = text(answer.payType).toLowerCase()
  // What follows the underscore counts the periods.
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
