import {samplePlans} from './samplePlans'

/** Remaining value of orders in cents, by order number. For App Store orders, the value is calculated instead. */
export const remainingOrderValues: Record<string, number> = {[samplePlans.paidByPaypal.orderNo]: 3000}

/** Sales tax in percent and the regions that buyers can select, by country. */
export const taxes: Record<string, {percent: number; regions: string[]}> = {
  US: {percent: 8, regions: ['California', 'Texas']},
  CA: {percent: 5, regions: ['Ontario', 'Quebec']},
}
