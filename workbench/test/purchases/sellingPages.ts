import {sampleCameras} from '../../cloud/household/sampleCameras'
import {samplePlans} from '../../cloud/planstore/data/samplePlans'
import {YEAR} from '../../cloud/planstore/types'

/** Page that sells plans, where a random walk starts. */
export interface SellingPage {
  component: string
  params: object
  /** Goods that the page sells if it offers no choice, named as in the ledger. */
  fixedGoods?: string
  /** Whether the page shows a retention offer when the user leaves it. */
  hasRetentionOffer?: boolean
  /** Whether the page shows the price minus the App Store's refund for the rest of the old plan. */
  showsNetPrice?: boolean
}

const createPage = (component: string, params: object, more: Partial<SellingPage> = {}): SellingPage => ({
  component,
  params: {...params, enter_from: 'test'},
  ...more,
})
/** Creates a page that the store opens by its route name. */
const createRoutePage = (routeName: string, params: object, more?: Partial<SellingPage>) =>
  createPage('vipStrategyIndex', {routeName, ...params}, more)

const {paidByPaypal, plusInAppStore, yearlyInAppStore} = samplePlans
const paypalPlan = {strategyId: paidByPaypal.id, ...sampleCameras.withPaypalPlan}
const applePlan = {strategyId: plusInAppStore.id, ...sampleCameras.withPlusAppStorePlan}

const commonPages = {
  goods: createPage('vipStrategyGoods', sampleCameras.withTrials),
  leaving: createPage('vipStrategyGoods', sampleCameras.withoutPlan, {
    hasRetentionOffer: true,
    fixedGoods: 'Basic, 1 year, 1 camera',
  }),
  promotion: createPage('vipStrategyPromotionPage', {activitId: 'SPRING'}),
  trial: createRoutePage('vipStrategyNoUpgradeFreePackage', sampleCameras.withTrials),
  upgrade: createRoutePage('vipStrategyUpgrade', {...paypalPlan, level: 'Plus', serviceTime: YEAR, channelNum: 2}),
  upgradeEntry: createRoutePage('vipStrategyUpgradeEnter', paypalPlan),
}

/** All pages that sell plans, by system. */
export const sellingPages: Record<'android' | 'ios', Record<string, SellingPage>> = {
  android: {
    ...commonPages,
    moreCameras: createRoutePage(
      'vipStrategyUpgradePackageByDeviceNum',
      {strategyId: paidByPaypal.id, ...sampleCameras.addableByUpgrade},
      {fixedGoods: 'Plus, 1 year, 4 cameras'},
    ),
    change: createRoutePage('vipStrategyGoodsModify', {
      ...paypalPlan,
      orderNo: paidByPaypal.orderNo,
      deviceList: [sampleCameras.withPaypalPlan, sampleCameras.secondWithPaypalPlan],
    }),
  },
  ios: {
    ...commonPages,
    moreCameras: createRoutePage(
      'vipStrategyUpgradePackageByDeviceNum',
      {strategyId: yearlyInAppStore.id, ...sampleCameras.addableByAppStoreUpgrade},
      {fixedGoods: 'Plus, 1 year, 2 cameras', showsNetPrice: true},
    ),
    largerPlan: createRoutePage(
      'vipStrategyUpgraderForChannel',
      {
        ...applePlan,
        operateId: plusInAppStore.orderNo,
        deviceList: [sampleCameras.withPlusAppStorePlan, sampleCameras.withTrials],
      },
      {fixedGoods: 'Plus, 1 month, 2 cameras'},
    ),
    change: createRoutePage('vipStrategyGoodsModify', {...applePlan, orderNo: plusInAppStore.orderNo}),
  },
}
