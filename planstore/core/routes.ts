import type {DeviceRef, Id} from './types'

export interface CommonParams {
  /** Key of the container that the screen is in. */
  rnKey?: number
  enter_from?: string
  startTime?: number
  [field: string]: unknown
}

/** The camera that a screen is about, if any. */
type DeviceParams = Partial<DeviceRef> & {devPaasFlag?: boolean; isShare?: boolean}
type PlanParams = {strategyId?: Id}
type NoParams = Record<never, never>

interface GoodsParams extends DeviceParams, PlanParams {
  deviceList?: DeviceRef[]
  batchBuy?: boolean
  initGoodsId?: Id
  initLevel?: string
  /** Grade that the user picked in the comparison of grades. */
  pickedGrade?: string
  isDirectlyToGoods?: boolean
  isFromDeviceEntry?: boolean
  isFromMessageForAndroidPay?: boolean
  isFromStrategyModify?: boolean
  fromMyServiceDetail?: boolean
  multiViewNum?: Id
  orderNo?: string
  pageType?: string
  routeName?: string
  scene?: string | string[]
  sdcardStatus?: unknown
  /** Offers to show instead of those that the server returns for the cameras. */
  showGoodsList?: object[]
}

/** Includes the parameters of the payment providers' return links, where all values are strings. */
interface PayResultParams extends DeviceParams, PlanParams {
  type?: string
  buyType?: string
  isFree?: boolean
  isUpgrade?: boolean
  isRenew?: boolean
  payOrderNo?: string
  payAppId?: Id
  result?: string
  token?: string
  PayerID?: string
  custom?: string
  operateNo?: string
  originalTransactionId?: string
  /** Key of the container in which the payment was started. */
  lastRnKey?: Id
  isDeviceShare?: boolean
  goods?: object
  batchBuy?: boolean
  fromMyServiceDetail?: boolean
  fromAgentFreePage?: boolean
  isFromFreePromotion?: boolean
  isFromModify?: boolean
  isFromPromotion?: boolean
  isFromUpgradeForIOSUpgrade?: boolean
  isFromUpgradePage?: boolean
  requestBatchSwitches?: boolean
}

interface ServiceParams extends DeviceParams {
  ApplePayRenewRemindFirstShow?: boolean
  suppressAutoModalsAfterReset?: boolean
}

interface FreeRenewParams extends DeviceParams {
  agentFrom?: string
  freeInfo?: object
  initGoodsId?: Id
  initLevel?: string
  last_page?: string
  marvanePaasFlag?: boolean
  pageType?: string
}

interface ScreenParams {
  vipStrategyMyServiceDetail: NoParams
  vipStrategyGoods: GoodsParams
  vipStrategyPayResult: PayResultParams
  vipStrategyFreeStrategy: DeviceParams
  vipStrategyFreeStrategyResult: DeviceParams & PlanParams & {isNormal?: boolean; orderNo?: string; pageType?: string}
  vipStrategySelectDevice: DeviceParams &
    PlanParams & {fromBuy?: boolean; fromGiftStrategy?: boolean; isVipCard?: boolean}
  vipStrategyIndex: {tablabelIndex?: 'using' | 'waiting'}
  vipStrategyServicePlanHub: NoParams
  vipStrategySetting: DeviceParams
  vipStrategyGift: DeviceParams
  vipStrategyStrategyList: DeviceParams
  vipStrategyStrategyDetail: DeviceParams & PlanParams & {isIspDev?: boolean}
  vipStrategyServiceDetail: ServiceParams & {isNeedShapeDetectionModal?: boolean}
  AIAgentSettingGuide: DeviceParams & {needAiAgentGuide?: boolean; needShapeDetectionGuide?: boolean; pageType?: string}
  vipStrategyAIDetection: DeviceParams
  vipStrategyRenewInfo: DeviceParams & PlanParams
  vipStrategyUnUsed: DeviceParams
  vipStrategyResult: {customInfo?: object; deviceInfo?: object; strategyRouteInfo?: object}
  vipStrategyUpgrade: DeviceParams &
    PlanParams & {
      channelNum?: Id
      initSelectLevel?: string
      level?: string
      multiView?: Id
      multiViewNum?: Id
      serviceTime?: Id
      showGoodsList?: object[]
    }
  vipStrategyGoodsEquity: {
    buttonText?: string
    goodsRouteProps?: object
    initLevel?: string
    initTabs?: unknown
    routeName?: string
    selections?: unknown
    totalChannelNum?: number
  }
  vipStrategyServiceIntroduce: DeviceParams
  vipStrategyFAQList: NoParams
  vipStrategyAvailableDevices: NoParams
  vipStrategyBuySelectDevice: {
    cardNo?: string
    fromMyServiceDetail?: boolean
    initLevel?: string
    isFromMessageForAndroidPay?: boolean
    scene?: string | string[]
    strategy?: object
    type?: 'buy' | 'cardExchange'
  }
  vipStrategyActivateFreeRenewStrategy: FreeRenewParams
  vipStrategyNoUpgradeFreePackage: FreeRenewParams
  vipStrategyUpgradePackageByDeviceNum: DeviceParams & PlanParams & {upgradeInfo?: object}
  vipStrategyUpgradeEnter: DeviceParams & PlanParams
  GiftStrategy: PlanParams
  vipStrategyPromotionResult: DeviceParams & {orderNo?: string}
  Promotion: {activitId?: string}
  AppleRestore: NoParams
  PurchaseInfos: NoParams
  AppStoreInfo: NoParams
  SwitchDetail: NoParams
  vipStrategyUpgraderForChannel: DeviceParams &
    PlanParams & {
      cancel_operateId?: string
      deviceList?: DeviceRef[]
      isDeviceShare?: boolean
      operateId?: string
      places?: number
      strategy?: object
    }
  vipStrategyServiceDetailMiddle: DeviceParams & {freeFlag?: unknown; serviceStatus?: string}
  cloudStorageModeSetting: PlanParams & {deviceList?: DeviceRef[]; isFromModal?: boolean; isFromMultiChannel?: boolean}
  cloudStorageModeDeviceSelect: PlanParams
  AndroidPayMiddle: NoParams
  vipStrategyServiceDetailMiddleForDescriptiveAlerts: DeviceParams & {checkProFree?: boolean}
  DescriptiveIntroduceAndBuy: DeviceParams & {
    deductStrategyInfo?: {id?: Id}
    introduceType?: string
    operateId?: string
    showGoodsList?: object[]
  }
  AiInsightIntroduce: NoParams
  /** `inAppStore` is true if the plan is changed in the App Store, which has its own rules. */
  ModifyGoodsRules: {inAppStore?: boolean}
  vipStrategyGoodsModify: DeviceParams &
    PlanParams & {
      deviceList?: DeviceRef[]
      isAndroidPayInIOS?: boolean
      isApplePay?: boolean
      isFromStrategyModify?: boolean
      orderNo?: string
    }
  IspStrategyActiveResult: DeviceParams & PlanParams
  vipStrategyIntroduceForUser: ServiceParams & {needMiddlePageCheck?: boolean}
  vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree: DeviceParams & {checkProFree?: boolean}
}

/** All screens of the plan store with their parameters. The first screen also gets the launch parameters. */
export type Routes = {[name in keyof ScreenParams]: ScreenParams[name] & CommonParams}
export type RouteName = keyof Routes
