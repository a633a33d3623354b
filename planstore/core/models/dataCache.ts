import {merge} from '@app/runtime/store/merge'
import type {CacheEntry} from '@app/services/base/cacheList'
import type {Goods} from '../goods/types'
import type {GradeBenefits} from '../records/parseBenefits'
import type {Device} from '../types'

/** Cached server response. It's stored as received, so parse it before use. */
export interface CachedResponse extends CacheEntry {
  data?: unknown
}
export interface CachedDeviceStatus extends CachedResponse {
  /** Plan that the camera's screen shows first. */
  firstStrategy?: unknown
  /** Data of the cards that have other cards below them, cached so that the layout doesn't shift on the next visit. */
  cards?: unknown
  /** Time of the last fetch. `updateTime` also changes when the user only views the entry. */
  readAt?: number
}
export interface CachedPlan extends CachedResponse {
  /** Payment method, which determines the buttons on the plan's screen. */
  payType?: string
}
export interface CachedFreeInfo extends CachedResponse {
  /** Server response that determines what to show next to the offers. */
  display?: unknown
}
export interface CachedLanding extends CacheEntry {
  /** Landing screen that was chosen for the camera. */
  data?: string
  otherInfo?: {deviceStrategyStatus?: unknown; sdcardStatus?: unknown; freeInfo?: unknown; upgradeInfo?: unknown}
}
export interface CachedFreePromotion extends CacheEntry {
  data?: {showPromotion?: boolean; showPromotionIndexId?: unknown}
}
export interface CachedFlag extends CacheEntry {
  data?: boolean
}
/** First page of the plan hub's plans. */
export interface CachedPlanPage {
  strategies: unknown[]
  strategiesHasNext?: boolean
  /** Time of the fetch, in milliseconds. */
  readAt?: number
}
/** First page of the plan hub's cameras. */
export interface CachedCameraPage {
  devices: unknown[]
  hasNextPage?: boolean
}

const initial = {
  /** Plan status of each camera, for its own screen. */
  deviceStrategyStore: [] as CachedDeviceStatus[],
  /** Details of each plan that the user has viewed. */
  strategyDetailStore: [] as CachedPlan[],
  /** Plans of each camera, for the list of its plans. */
  deviceStrategyListStore: [] as CachedResponse[],
  deviceMiddleStoreNew: [] as CachedLanding[],
  /** Free plans that each camera can get. */
  deviceFreeInfoStore: [] as CachedFreeInfo[],
  /** Whether to offer a discount with free plans. */
  freePromotionStore: [] as CachedFreePromotion[],
  /** Whether the user has seen the guide to the benefits of a plan. */
  GuideFlagStore: [] as CachedFlag[],
  /** Whether the user has withdrawn the service's permission to read encrypted recordings. */
  withdrawnStore: [] as CachedFlag[],
  /**
   * Time of the user's last plan change on this phone. It's stored because data cached before the change outlives the
   * plan store, too.
   */
  plansChangedAt: 0,
  /** When the user was last reminded of plans that renew although no camera uses them. */
  applePayRenewRemindModalStore: [] as CacheEntry[],
  /** Cameras for which the user has seen the invitation to set up an AI agent, or doesn't need it. */
  aiAgentSettingGuideModalStore: [] as CacheEntry[],

  // First pages of lists, by user ID.
  servicePlanHubCache: {} as Record<string, CachedPlanPage>,
  servicePlanHubDevicePageCache: {} as Record<string, CachedCameraPage>,
  /** Cameras that the user can buy a plan for. */
  entryDeviceList: {} as Record<string, Device[]>,

  /**
   * Benefits and offers in the user's country, and values derived from them. Not keyed by user, but refetched at every
   * start.
   */
  rightsList: [] as GradeBenefits[],
  goodsList: undefined as Goods[] | undefined,
  video: {poster: '', source: ''} as {poster?: string; source?: string},
  introduceExplain: [] as {protocolKey?: string; url?: string; icon?: string; content?: string}[],
  /** Highest number of cameras that an offer covers. Undefined until offers have loaded. */
  limitMaxChannelNum: undefined as number | undefined,
  isSupportEntryEquity: false,
  isSupportProEquity: false,
  isSupportEntryGoods: false,
  isSupportProGoods: false,
  /** Grades with descriptive alerts, and grades that have offers, both in lower case. */
  supportDescriptiveAlertLevels: [] as string[],
  LevelListHasGoods: [] as string[],
  hasAIRight: false,
  hasDescriptiveAlert: false,
  hasVideoSearch: false,
  hasSecurityAlerts: false,
  hasMessagePushFilter: false,
  hasDailyQuickLook: false,
  hasShapeDetection: false,
  hasStorageStrategy: false,
  hasDeviceShareStrategy: false,
  hasSecurityReportStrategy: false,
  hasInspectionStrategy: false,
  hasContinuousCloudStorageRight: false,
  hasSDCardDownloadStrategy: false,

  // Stored with the offers, but not read by any screen.
  cheapList: [] as Record<string, unknown>[],
  recommendData: undefined as unknown,
  userName: '',

  /** Milliseconds that the server's clock is ahead of the phone's. */
  timeOffset: 0,
  /** Last such value that the host reported. */
  nativeOffset: 0,
}
export type DataCacheState = typeof initial

/**
 * State that is stored on the phone and outlives a container. Its field names are the storage keys, so don't rename
 * them.
 */
export const dataCache = {state: initial, reducers: {update: merge<DataCacheState>}}
