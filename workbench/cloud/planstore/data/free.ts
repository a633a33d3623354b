import type {Fields} from '../../types'
import {type CameraSampleData, type DisplayRule, type Grade, MONTH, type Offer, type SampleData, YEAR} from '../types'
import {getBenefitsWithHtml} from './benefits'

interface TrialRow {
  goodsId: number
  grade: Grade
  serviceTime: number
  price: number
}

/** Plans with a free first month. The `…Again` ones are for cameras that have or had another plan. */
export const trials = {
  plusYear: {goodsId: 171, grade: 'Plus', serviceTime: YEAR, price: 59.99},
  plusMonth: {goodsId: 172, grade: 'Plus', serviceTime: MONTH, price: 5.99},
  basicMonth: {goodsId: 173, grade: 'Basic', serviceTime: MONTH, price: 3.99},
  basicAgain: {goodsId: 175, grade: 'Basic', serviceTime: MONTH, price: 4.99},
  plusAgain: {goodsId: 176, grade: 'Plus', serviceTime: MONTH, price: 7.99},
  entryAgain: {goodsId: 177, grade: 'Entry', serviceTime: MONTH, price: 2.99},
} satisfies Record<string, TrialRow>

const toOffer = ({goodsId, grade, serviceTime, price}: TrialRow): Offer => ({
  goodsId,
  chargeType: 'vipStrategy',
  grade,
  serviceTime,
  price,
  cameras: 1,
  renews: true,
  first: {price: 0, periods: 1},
  trialTime: MONTH,
  isUnlisted: true,
})

function toTrialRecord({goodsId, grade, serviceTime, price}: TrialRow): Fields {
  const spec = {level: grade, channelNum: 1}
  return {
    goodsId,
    goodsIndexId: `trial-${goodsId}`,
    title: `Included in ${grade}`,
    specObject: {...spec, serviceTime},
    firstFreeSpecObject: {...spec, serviceTime: MONTH},
    salePrice: price,
    currency: '$',
    curName: 'US',
    appleGoodsNo: `goods.${goodsId}`,
    rightsDescList: [
      null,
      ...getBenefitsWithHtml(grade).map(({rightsType, rightsName, imgUrl}) => ({
        text: rightsName,
        picture: imgUrl,
        rightsInstId: `${rightsType}-${grade}`,
      })),
    ],
  }
}

export const createTrialSampleData = (
  free: NonNullable<CameraSampleData['free']>,
  ...rows: TrialRow[]
): CameraSampleData => ({
  free: {...free, more: {newFreeConfigFlag: true, freeRenewGoodsList: rows.map(toTrialRecord), ...free.more}},
})
/** Free offer for cameras that only get trials of renewing plans, not a free plan that ends by itself. */
export const trialsOnlyOffer = {grade: 'Plus', days: 31, more: {freeGoodsInfo: undefined}} as const

/** Offer that replaces the trials while the promotion runs. */
export const promotion: Offer = {
  goodsId: 174,
  chargeType: 'vipStrategy',
  grade: 'Plus',
  cameras: 1,
  serviceTime: MONTH,
  renews: true,
  price: 6.99,
  first: {price: 0.99, periods: 1, isPromotion: true},
  isUnlisted: true,
}

const createReleaseGroupRule = (protocol: string, releaseGroup: string, when: DisplayRule['when']): DisplayRule => ({
  protocol,
  when,
  things: [{indexId: `${protocol}-${releaseGroup}`, thingItems: [{thingType: 'interaction', content: releaseGroup}]}],
})

/** Rules that determine the layout and popups of offers for each test group. */
const testGroupRules = (['1', '2'] as const).flatMap(displayGroup =>
  ['vas_year_strategy_display_style_vipStrategy', 'vas_free_strategy_retrieve_pop_vipStrategy']
    .map(protocol => createReleaseGroupRule(protocol, `release_group${displayGroup}`, {displayGroup}))
    .concat(createReleaseGroupRule('vas_year_strategy_switch_pop_style_vipStrategy', 'release_group', {displayGroup})),
)

const gift: SampleData['plans'][number] = {
  id: 545,
  chargeType: 'vipStrategy',
  grade: 'Plus',
  serviceTime: MONTH,
  cameras: 1,
  renews: false,
  lenses: [],
}
const waiting = (id: number, grade: Grade, serviceTime: number) => ({...gift, id, grade, serviceTime, onlyUnused: true})

/** Sample data for free plans, trials and gifts. */
export const free: SampleData = {
  cameras: {
    c24: createTrialSampleData({grade: 'Basic', days: 7}, trials.plusYear, trials.plusMonth, trials.basicMonth),
    c25: {free: {grade: 'Starter', days: 7}},
    c26: createTrialSampleData(trialsOnlyOffer, trials.plusMonth),
    c27: createTrialSampleData(trialsOnlyOffer, trials.plusMonth),
    c29: {free: {grade: 'Basic', days: 7}},
    c30: {status: {unlimitedFlowFlag: true}},
  },
  plans: [waiting(543, 'Basic', YEAR), waiting(544, 'Plus', MONTH), {...gift, renews: true, isGift: true}],
  offers: [...Object.values(trials).map(toOffer), promotion],
  displays: [
    ...testGroupRules,
    createReleaseGroupRule('vas_strategy_interaction_discount_vipStrategy', 'release_group', {promotion: true}),
    {
      protocol: 'vas_strategy_goods_title_vipStrategy',
      things: [
        {
          indexId: 'title-describe',
          thingItems: [
            {thingType: 'rightInst', content: 'DescriptiveAlert-Plus, DescriptiveAlert-Pro'},
            {thingType: 'text', content: 'Alerts that describe what happened'},
          ],
        },
      ],
    },
  ],
}
