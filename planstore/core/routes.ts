import type {DeviceRef, Id} from './types'

/** Parameters that every screen gets, regardless of how it was opened. */
export interface CommonParams {
  /** Key of the container that the screen is in. */
  rnKey?: number
  enter_from?: string
  startTime?: number
  [field: string]: unknown
}

/** The camera that a screen is about, if any. */
type OfDevice = Partial<DeviceRef> & {devPaasFlag?: boolean; isShare?: boolean}
type OfPlan = {strategyId?: Id}
type None = Record<never, never>

interface GoodsParams extends OfDevice, OfPlan {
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
  sdcardStatus?: string
  /** Offers to show instead of those that the server returns for the cameras. */
  showGoodsList?: object[]
}

/** Includes the parameters of the payment providers' return links, whose values may be strings. */
interface PayResultParams extends OfDevice, OfPlan {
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
  /** Container in which the payment was started. */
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

interface ServiceParams extends OfDevice {
  ApplePayRenewRemindFirstShow?: boolean
  suppressAutoModalsAfterReset?: boolean
}

interface FreeRenewParams extends OfDevice {
  agentFrom?: string
  freeInfo?: object
  initGoodsId?: Id
  initLevel?: string
  last_page?: string
  marvanePaasFlag?: boolean
  pageType?: string
}

interface OwnParams {
  vipStrategyMyServiceDetail: None
  vipStrategyGoods: GoodsParams
  vipStrategyPayResult: PayResultParams
  vipStrategyFreeStrategy: OfDevice
  vipStrategyFreeStrategyResult: OfDevice & OfPlan & {isNormal?: boolean; orderNo?: string; pageType?: string}
  vipStrategySelectDevice: OfDevice & OfPlan & {fromBuy?: boolean; fromGiftStrategy?: boolean; isVipCard?: boolean}
  vipStrategyIndex: {tablabelIndex?: 'using' | 'waiting'}
  vipStrategyServicePlanHub: None
  vipStrategySetting: OfDevice
  vipStrategyGift: OfDevice
  vipStrategyStrategyList: OfDevice
  vipStrategyStrategyDetail: OfDevice & OfPlan & {isIspDev?: boolean}
  vipStrategyServiceDetail: ServiceParams & {isNeedShapeDetectionModal?: boolean}
  AIAgentSettingGuide: OfDevice & {needAiAgentGuide?: boolean; needShapeDetectionGuide?: boolean; pageType?: string}
  vipStrategyAIDetection: OfDevice
  vipStrategyRenewInfo: OfDevice & OfPlan
  vipStrategyUnUsed: OfDevice
  vipStrategyResult: {customInfo?: object; deviceInfo?: object; strategyRouteInfo?: object}
  vipStrategyUpgrade: OfDevice &
    OfPlan & {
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
  vipStrategyServiceIntroduce: OfDevice
  vipStrategyFAQList: None
  vipStrategyAvailableDevices: None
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
  vipStrategyUpgradePackageByDeviceNum: OfDevice & OfPlan & {upgradeInfo?: object}
  vipStrategyUpgradeEnter: OfDevice & OfPlan
  GiftStrategy: OfPlan
  vipStrategyPromotionResult: OfDevice & {orderNo?: string}
  Promotion: {activitId?: string}
  AppleRestore: None
  PurchaseInfos: None
  AppStoreInfo: None
  SwitchDetail: None
  vipStrategyUpgraderForChannel: OfDevice &
    OfPlan & {
      cancel_operateId?: string
      deviceList?: DeviceRef[]
      isDeviceShare?: boolean
      operateId?: string
      places?: number
      strategy?: object
    }
  vipStrategyServiceDetailMiddle: OfDevice & {freeFlag?: unknown; serviceStatus?: string}
  cloudStorageModeSetting: OfPlan & {deviceList?: DeviceRef[]; isFromModal?: boolean; isFromMultiChannel?: boolean}
  cloudStorageModeDeviceSelect: OfPlan
  AndroidPayMiddle: None
  vipStrategyServiceDetailMiddleForDescriptiveAlerts: OfDevice & {checkProFree?: boolean}
  DescriptiveIntroduceAndBuy: OfDevice & {
    deductStrategyInfo?: object
    introduceType?: string
    operateId?: string
    showGoodsList?: object[]
  }
  AiInsightIntroduce: None
  /** Whether the plan is changed in the App Store, which has its own rules. */
  ModifyGoodsRules: {inAppStore?: boolean}
  vipStrategyGoodsModify: OfDevice &
    OfPlan & {
      deviceList?: DeviceRef[]
      isAndroidPayInIOS?: boolean
      isApplePay?: boolean
      isFromStrategyModify?: boolean
      orderNo?: string
    }
  IspStrategyActiveResult: OfDevice & OfPlan
  vipStrategyIntroduceForUser: ServiceParams & {needMiddlePageCheck?: boolean}
  vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree: OfDevice & {checkProFree?: boolean}
}

/** All screens of the plan store with their parameters. The first screen also gets the launch parameters. */
export type Routes = {[name in keyof OwnParams]: OwnParams[name] & CommonParams}
export type RouteName = keyof Routes
