import {MONTH, type SampleData, YEAR} from '../types'

/** Sample data for changing plans. */
export const changes: SampleData = {
  cameras: {
    c26: {upgradablePlanId: 541, upgradableAppStorePlanId: 542},
    c28: {record: {supportCloudAOR: true}, upgradableAppStorePlanId: 546},
  },
  plans: [
    {
      id: 541,
      chargeType: 'vipStrategy',
      grade: 'Plus',
      serviceTime: YEAR,
      cameras: 2,
      renews: true,
      payAppId: '1',
      orderNo: '9041',
      lenses: ['c21/0', 'c22/0'],
      daysLeft: 140,
    },
    {
      id: 542,
      chargeType: 'vipStrategy',
      grade: 'Plus',
      serviceTime: MONTH,
      cameras: 1,
      renews: true,
      payAppId: '6',
      orderNo: '9042',
      lenses: ['c23/0'],
      daysLeft: 9,
    },
    {
      id: 546,
      chargeType: 'vipStrategy',
      grade: 'Plus',
      serviceTime: YEAR,
      cameras: 1,
      renews: true,
      payAppId: '6',
      orderNo: '9046',
      lenses: ['c39/0'],
      daysLeft: 186,
    },
  ],
  offers: [],
  displays: [],
}

/** Remaining value of orders in cents, by order number. Unused for App Store orders, whose value is calculated. */
export const remainingOrderValues: Record<string, number> = {'9041': 3000, '9046': 3196}

/** Sales tax in percent and the regions that buyers can select, by country. */
export const taxes: Record<string, {percent: number; regions: string[]}> = {
  US: {percent: 8, regions: ['California', 'Texas']},
  CA: {percent: 5, regions: ['Ontario', 'Quebec']},
}
