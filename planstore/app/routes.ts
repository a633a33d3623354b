import type {RouteTable} from '@app/runtime/plugin/types'
import type {RouteName} from '../core/routes'

export const routes: Record<RouteName, RouteTable[string]> = {
  vipStrategyMyServiceDetail: async () => (await import('../myplans/hub/PlanHubScreen')).PlanHubScreen,
  vipStrategyGoods: async () => (await import('../shop/page/GoodsScreen')).GoodsScreen,
  vipStrategyPayResult: async () => (await import('../results/PayResultScreen')).PayResultScreen,
  vipStrategyFreeStrategy: async () => (await import('../free/landing/FreeLandingScreen')).FreeLandingScreen,
  vipStrategyFreeStrategyResult: async () => (await import('../free/results/FreeResultScreen')).FreeResultScreen,
  vipStrategySelectDevice: async () => (await import('../myplans/cameras/BindCamerasScreen')).BindCamerasScreen,
  vipStrategyIndex: async () => (await import('../myplans/plans/MyPlansScreen')).MyPlansScreen,
  vipStrategyServicePlanHub: async () => (await import('../myplans/hub/PlanHubScreen')).PlanHubScreen,
  vipStrategySetting: async () => (await import('../settings/device/DeviceSettingsScreen')).DeviceSettingsScreen,
  vipStrategyGift: async () => (await import('../free/gifts/GiftCardScreen')).GiftCardScreen,
  vipStrategyStrategyList: async () => (await import('../myplans/cameraPlans/CameraPlansScreen')).CameraPlansScreen,
  vipStrategyStrategyDetail: async () => (await import('../myplans/detail/PlanDetailScreen')).PlanDetailScreen,
  vipStrategyServiceDetail: async () => (await import('../device/page/DeviceServiceScreen')).DeviceServiceScreen,
  AIAgentSettingGuide: async () => (await import('../settings/guide/AgentSettingGuideScreen')).AgentSettingGuideScreen,
  vipStrategyAIDetection: async () => (await import('../settings/detection/AiDetection')).AiDetection,
  vipStrategyRenewInfo: async () => (await import('../myplans/renewal/RenewInfo')).RenewInfo,
  vipStrategyUnUsed: async () => (await import('../free/landing/UnusedPlansScreen')).UnusedPlansScreen,
  vipStrategyResult: async () => (await import('../results/ResultScreen')).ResultScreen,
  vipStrategyUpgrade: async () => (await import('../upgrades/UpgradeScreen')).UpgradeScreen,
  vipStrategyGoodsEquity: async () => (await import('../shop/compare/GradeComparisonScreen')).GradeComparisonScreen,
  vipStrategyServiceIntroduce: async () =>
    (await import('../myplans/pages/ServiceIntroductionScreen')).ServiceIntroductionScreen,
  vipStrategyFAQList: async () => (await import('../myplans/pages/FaqScreen')).FaqScreen,
  vipStrategyAvailableDevices: async () =>
    (await import('../device/devices/AvailableDevicesScreen')).AvailableDevicesScreen,
  vipStrategyBuySelectDevice: async () => (await import('../shop/choose/BuySelectDevice')).BuySelectDevice,
  vipStrategyActivateFreeRenewStrategy: async () => (await import('../free/trial/FreeTrialScreen')).FreeTrialScreen,
  vipStrategyNoUpgradeFreePackage: async () => (await import('../free/trial/FreeTrialScreen')).FreeTrialScreen,
  vipStrategyUpgradePackageByDeviceNum: async () => (await import('../upgrades/LargerPlanScreen')).LargerPlanScreen,
  vipStrategyUpgradeEnter: async () => (await import('../upgrades/UpgradeEntryScreen')).UpgradeEntryScreen,
  GiftStrategy: async () => (await import('../free/gifts/GiftedPlanScreen')).GiftedPlanScreen,
  vipStrategyPromotionResult: async () => (await import('../results/PromotionResultScreen')).PromotionResultScreen,
  Promotion: async () => (await import('../shop/promotion/Promotion')).Promotion,
  AppleRestore: async () => (await import('../restore/AppleRestore')).AppleRestore,
  PurchaseInfos: async () => (await import('../myplans/pages/PurchaseInfos')).PurchaseInfos,
  AppStoreInfo: async () => (await import('../restore/AppStoreInfo')).AppStoreInfo,
  SwitchDetail: async () => (await import('../myplans/pages/SwitchDetail')).SwitchDetail,
  vipStrategyUpgraderForChannel: async () =>
    (await import('../upgrades/LargerAppStorePlanScreen')).LargerAppStorePlanScreen,
  vipStrategyServiceDetailMiddle: async () =>
    (await import('../device/landing/DeviceLandingScreen')).DeviceLandingScreen,
  cloudStorageModeSetting: async () => (await import('../settings/mode/ModeSettingScreen')).ModeSettingScreen,
  cloudStorageModeDeviceSelect: async () =>
    (await import('../settings/mode/ModeCameraSelectionScreen')).ModeCameraSelectionScreen,
  AndroidPayMiddle: async () => (await import('../shop/choose/AndroidPayMiddle')).AndroidPayMiddle,
  vipStrategyServiceDetailMiddleForDescriptiveAlerts: async () =>
    (await import('../device/landing/AlertOfferLandingScreen')).AlertOfferLandingScreen,
  DescriptiveIntroduceAndBuy: async () =>
    (await import('../device/landing/DescriptiveIntroduceAndBuy')).DescriptiveIntroduceAndBuy,
  AiInsightIntroduce: async () => (await import('../settings/insight/AiInsightIntroduce')).AiInsightIntroduce,
  ModifyGoodsRules: async () => (await import('../shop/modify/ModifyGoodsRules')).ModifyGoodsRules,
  vipStrategyGoodsModify: async () => (await import('../shop/modify/ModifyPlanScreen')).ModifyPlanScreen,
  IspStrategyActiveResult: async () => (await import('../free/results/OperatorResultScreen')).OperatorResultScreen,
  vipStrategyIntroduceForUser: async () =>
    (await import('../device/introduce/PlanIntroductionScreen')).PlanIntroductionScreen,
  vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree: async () =>
    (await import('../device/landing/AlertOfferLandingScreen')).AlertOfferLandingScreen,
}
