import {type DisplayRule, MONTH, type SampleData, YEAR} from '../types'
import {promotedOffers} from './promotions'

const thirdPartyPaymentRule: DisplayRule = {
  protocol: 'vas_interaction_thirdPartyPayment_vipStrategy',
  enterFrom: 'messagePushForAnroidPay',
  things: [{indexId: 'other-pay', thingItems: [{thingType: 'interaction', content: 'release_group'}]}],
}

/** IDs of the cameras that can't use an offer, by goods ID. */
export const unsupportedCameras: Record<string, string[]> = {'181': ['c38']}

/** Sample data for camera settings, promotions and the selection of cameras. */
export const settings: SampleData = {
  cameras: {
    c32: {hadPlan: true, status: {fourBall: true}, record: {fourBall: true}},
    c33: {record: {supportCloudAOR: true}},
    c34: {record: {supportCloudAOR: true}},
    c36: {record: {supportCloudAOR: true}, isShared: true},
  },
  plans: [
    {
      id: 561,
      chargeType: 'vipStrategy',
      grade: 'Basic',
      serviceTime: MONTH,
      cameras: 1,
      renews: false,
      payAppId: '1',
      orderNo: '9061',
      lenses: ['c31/0'],
      daysLeft: 3,
    },
    {
      id: 562,
      chargeType: 'vipStrategy',
      grade: 'Plus',
      serviceTime: YEAR,
      cameras: 4,
      renews: true,
      payAppId: '2',
      orderNo: '9062',
      lenses: ['c33/0', 'c34/0', 'c35/0', 'c36/0'],
      daysLeft: 150,
    },
  ],
  offers: promotedOffers,
  displays: [thirdPartyPaymentRule],
}
