import {ORIGIN_PLACEHOLDER} from '../../originPlaceholder'
import {type DisplayRule, MONTH, type SampleData, YEAR} from '../types'
import {exitOffer, shopOffers} from './shopOffers'

const text = (indexId: string, content: string, thingType = 'text') => ({
  indexId,
  thingItems: [{thingType, content}],
})
const noPlanRule = {
  protocol: 'vas_goods_interaction_display_styleV2_vipStrategy',
  things: [text('page-no-plan', 'release_group', 'interaction')],
}
const right = (indexId: string, rightsInstId: string, content: string) => ({
  indexId,
  thingItems: [
    {thingType: 'rightInst', content: rightsInstId},
    {thingType: 'text', content},
  ],
})

const displayRules: DisplayRule[] = [
  {...noPlanRule, enterFrom: 'demo_noPlan'},
  {...noPlanRule, deviceId: 'c7'},
  {
    protocol: 'vas_goods_servicetime_sort_vipStrategy',
    enterFrom: 'demo_year',
    things: [text('time-year', JSON.stringify({propValue: MONTH, multiple: 12}), 'spec_serviceTime')],
  },
  {protocol: 'vas_goods_title_vipStrategy', things: [text('title-watch', "Protection while you're away")]},
  {
    protocol: 'vas_goods_picture_vipStrategy',
    things: [text('picture-cloud', `${ORIGIN_PLACEHOLDER}/webfrontstatic/planstore_sample/night.png`, 'picture')],
  },
  {
    protocol: 'vas_goods_rights_descript_vipStrategy',
    things: [
      right('right-describe', 'DescriptiveAlert-Plus', 'Alerts that describe what happened'),
      right('right-filter', 'messagePushFilter-Plus', 'Get only the alerts that matter'),
    ],
  },
  {
    protocol: 'vas_goods_retrieve_pop_vipStrategy',
    things: [text('offer-on-leaving', 'release_group', 'interaction')],
  },
]

/** Sample data for the plan store's first screen, its list of offers and the checkout. */
export const shop: SampleData = {
  cameras: {
    d1: {record: {supportCloudAOR: true}, status: {accompanyDays: 120, extraRights: ['continuousCloudStorage']}},
    d9: {free: {grade: 'Basic', days: 7}},
    c3: {free: {grade: 'Basic', days: 7}},
    c4: {free: {grade: 'Basic', days: 7}, status: {fourBall: true}, record: {fourBall: true}},
    c5: {lenses: ['Wide-angle lens', 'Zoom lens']},
    c6: {isShared: true},
    c7: {record: {sdcardStatus: 'normal'}},
    c8: {record: {deviceSupport: false}},
    c9: {record: {devPaasFlag: true}},
    c40: {record: {deviceSupport: false}},
  },
  plans: [
    {
      id: 501,
      chargeType: 'vipStrategy',
      grade: 'Plus',
      serviceTime: YEAR,
      cameras: 4,
      renews: true,
      payAppId: '1',
      orderNo: '9001',
      lenses: ['d1/0', 'd2/2', 'd2/10', 'c11/0'],
      daysLeft: 200,
    },
    {
      id: 502,
      chargeType: 'vipStrategy',
      grade: 'Basic',
      serviceTime: MONTH,
      cameras: 1,
      renews: false,
      payAppId: '1',
      orderNo: '9002',
      lenses: ['c2/0'],
      daysLeft: 3,
    },
    {
      id: 503,
      chargeType: 'vipStrategy',
      grade: 'Basic',
      serviceTime: MONTH,
      cameras: 1,
      renews: true,
      payAppId: '6',
      orderNo: '9003',
      lenses: ['c10/0'],
      daysLeft: 12,
    },
    {
      id: 504,
      chargeType: 'vipStrategy',
      grade: 'Pro',
      serviceTime: YEAR,
      cameras: 2,
      renews: false,
      payAppId: '1',
      orderNo: '9004',
      lenses: [],
      onlyUnused: true,
    },
    {
      id: 505,
      chargeType: 'aiInsightStrategy',
      grade: 'Basic',
      serviceTime: MONTH,
      cameras: 1,
      renews: true,
      payAppId: '1',
      orderNo: '9005',
      lenses: ['c11/0'],
      daysLeft: 20,
    },
    {
      id: 506,
      chargeType: 'vipStrategy',
      grade: 'Basic',
      serviceTime: MONTH,
      cameras: 1,
      renews: false,
      payAppId: '1',
      orderNo: '9006',
      lenses: ['c1/0'],
      daysLeft: -10,
    },
  ],
  offers: [...shopOffers, exitOffer],
  displays: displayRules,
}
