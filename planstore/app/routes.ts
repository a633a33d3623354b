import type {RouteTable} from '@app/runtime/plugin/types'
import type {RouteName} from '../core/routes'

/** Every screen by its route. */
export const routes: Record<RouteName, RouteTable[string]> = {
  vipStrategyMyServiceDetail: async () => (await import('../myplans/hub/PlanHub')).PlanHub,
  vipStrategyGoods: async () => (await import('../shop/page/VipStrategyGoods')).VipStrategyGoods,
  vipStrategyPayResult: async () => (await import('../changes/result/PayResultScreen')).PayResultScreen,
  vipStrategyFreeStrategy: async () => (await import('../free/landing/FreeStrategyScreen')).FreeStrategyScreen,
  vipStrategyFreeStrategyResult: async () => (await import('../free/results/FreeResultScreen')).FreeResultScreen,
  vipStrategySelectDevice: async () => (await import('../myplans/cameras/BindCameras')).BindCameras,
  vipStrategyIndex: async () => (await import('../myplans/plans/MyPlans')).MyPlans,
  vipStrategyServicePlanHub: async () => (await import('../myplans/hub/PlanHub')).PlanHub,
  vipStrategySetting: async () => (await import('../settings/device/DeviceSettings')).DeviceSettings,
  vipStrategyGift: async () => (await import('../free/gifts/GiftCardScreen')).GiftCardScreen,
  vipStrategyStrategyList: async () => (await import('../myplans/ofDevice/PlansOfDevice')).PlansOfDevice,
  vipStrategyStrategyDetail: async () => (await import('../myplans/detail/PlanDetail')).PlanDetail,
  vipStrategyServiceDetail: async () => (await import('../device/page/DeviceServicePage')).DeviceServicePage,
  AIAgentSettingGuide: async () => (await import('../settings/guide/AgentSettingGuide')).AgentSettingGuide,
  vipStrategyAIDetection: async () => (await import('../settings/detection/AiDetection')).AiDetection,
  vipStrategyRenewInfo: async () => (await import('../myplans/renewal/RenewInfo')).RenewInfo,
  vipStrategyUnUsed: async () => (await import('../free/landing/UnusedPlansScreen')).UnusedPlansScreen,
  vipStrategyResult: async () => (await import('../changes/result/ResultScreen')).ResultScreen,
  vipStrategyUpgrade: async () => (await import('../changes/upgrade/UpgradeScreen')).UpgradeScreen,
  vipStrategyGoodsEquity: async () => (await import('../shop/compare/GoodsEquity')).GoodsEquity,
  vipStrategyServiceIntroduce: async () => (await import('../myplans/pages/ServiceIntroduce')).ServiceIntroduce,
  vipStrategyFAQList: async () => (await import('../myplans/pages/FaqList')).FaqList,
  vipStrategyAvailableDevices: async () => (await import('../device/devices/AvailableDevices')).AvailableDevices,
  vipStrategyBuySelectDevice: async () => (await import('../shop/choose/BuySelectDevice')).BuySelectDevice,
  vipStrategyActivateFreeRenewStrategy: async () => (await import('../free/trial/FreeTrialScreen')).FreeTrialScreen,
  vipStrategyNoUpgradeFreePackage: async () => (await import('../free/trial/FreeTrialScreen')).FreeTrialScreen,
  vipStrategyUpgradePackageByDeviceNum: async () =>
    (await import('../changes/upgrade/DeviceNumScreen')).DeviceNumScreen,
  vipStrategyUpgradeEnter: async () => (await import('../changes/upgrade/UpgradeEnterScreen')).UpgradeEnterScreen,
  GiftStrategy: async () => (await import('../free/gifts/GiftStrategyScreen')).GiftStrategyScreen,
  vipStrategyPromotionResult: async () =>
    (await import('../changes/result/PromotionResultScreen')).PromotionResultScreen,
  Promotion: async () => (await import('../shop/promotion/Promotion')).Promotion,
  AppleRestore: async () => (await import('../changes/restore/AppleRestore')).AppleRestore,
  PurchaseInfos: async () => (await import('../myplans/pages/PurchaseInfos')).PurchaseInfos,
  AppStoreInfo: async () => (await import('../changes/restore/AppStoreInfo')).AppStoreInfo,
  SwitchDetail: async () => (await import('../myplans/pages/SwitchDetail')).SwitchDetail,
  vipStrategyUpgraderForChannel: async () =>
    (await import('../changes/upgrade/ChannelUpgradeScreen')).ChannelUpgradeScreen,
  vipStrategyServiceDetailMiddle: async () => (await import('../device/landing/DeviceLanding')).DeviceLanding,
  cloudStorageModeSetting: async () => (await import('../settings/mode/ModeSetting')).ModeSetting,
  cloudStorageModeDeviceSelect: async () => (await import('../settings/mode/ModeCameras')).ModeCameras,
  AndroidPayMiddle: async () => (await import('../shop/choose/AndroidPayMiddle')).AndroidPayMiddle,
  vipStrategyServiceDetailMiddleForDescriptiveAlerts: async () =>
    (await import('../device/landing/AlertLanding')).AlertLanding,
  DescriptiveIntroduceAndBuy: async () =>
    (await import('../device/landing/DescriptiveIntroduceAndBuy')).DescriptiveIntroduceAndBuy,
  AiInsightIntroduce: async () => (await import('../settings/guide/AiInsightIntroduce')).AiInsightIntroduce,
  ModifyGoodsRules: async () => (await import('../shop/modify/ModifyGoodsRules')).ModifyGoodsRules,
  vipStrategyGoodsModify: async () => (await import('../shop/modify/GoodsModifyScreen')).GoodsModifyScreen,
  IspStrategyActiveResult: async () => (await import('../free/results/OperatorResultScreen')).OperatorResultScreen,
  vipStrategyIntroduceForUser: async () => (await import('../device/introduce/IntroduceForUser')).IntroduceForUser,
  vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree: async () =>
    (await import('../device/landing/AlertLanding')).ProFreeLanding,
}
