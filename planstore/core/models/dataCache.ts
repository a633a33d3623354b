import {merge} from '@app/runtime/store/merge'
import type {CacheEntry} from '@app/services/base/cacheList'
import type {Goods} from '../goods/types'
import type {Device} from '../types'

/** What the server sent, as it came: whoever reads it cleans it. */
export interface Kept extends CacheEntry {
  data?: unknown
}
export interface KeptDeviceStatus extends Kept {
  /** The plan that the device's page shows first. */
  firstStrategy?: unknown
  /** What draws cards above others: with it, nothing on the device's page moves at the next visit. */
  cards?: unknown
  /** When the server was asked. `updateTime` is also that of the last look. */
  readAt?: number
}
export interface KeptPlan extends Kept {
  /** How it is paid, on which its page's buttons depend. */
  payType?: string
}
export interface KeptFreeInfo extends Kept {
  /** What was shown beside the offers. */
  display?: unknown
}
export interface KeptLanding extends CacheEntry {
  /** The page that was chosen for the device. */
  data?: string
  otherInfo?: {deviceStrategyStatus?: unknown; sdcardStatus?: unknown; freeInfo?: unknown; upgradeInfo?: unknown}
}
export interface KeptPromotion extends CacheEntry {
  data?: {showPromotion?: boolean; showPromotionIndexId?: unknown}
}
export interface KeptFlag extends CacheEntry {
  data?: boolean
}

/** One level's rights, as the server sends them. */
export interface GradeRights {
  grade?: string
  level?: string
  attrList?: ({rightsType?: string; [field: string]: unknown} | null)[] | null
  [field: string]: unknown
}

const initial = {
  deviceStrategyStore: [] as KeptDeviceStatus[],
  strategyDetailStore: [] as KeptPlan[],
  deviceStrategyListStore: [] as Kept[],
  deviceMiddleStoreNew: [] as KeptLanding[],
  deviceFreeInfoStore: [] as KeptFreeInfo[],
  freePromotionStore: [] as KeptPromotion[],
  GuideFlagStore: [] as KeptFlag[],
  /** The user has withdrawn the service's permission to read encrypted recordings. */
  withdrawnStore: [] as KeptFlag[],
  /** When the user last changed a plan here. What was kept before is still there once the store was closed. */
  plansChangedAt: 0,
  applePayRenewRemindModalStore: [] as CacheEntry[],
  aiAgentSettingGuideModalStore: [] as CacheEntry[],

  /** By user: the first pages of the plan hub, and the cameras to buy for. */
  servicePlanHubCache: {} as Record<string, {strategies: unknown[]; strategiesHasNext?: boolean; readAt?: number}>,
  servicePlanHubDevicePageCache: {} as Record<string, {devices: unknown[]; hasNextPage?: boolean}>,
  entryDeviceList: {} as Record<string, Device[]>,

  /** The catalogue, and what follows from it; read anew at each start. */
  rightsList: [] as GradeRights[],
  cheapList: [] as Record<string, unknown>[],
  goodsList: undefined as Goods[] | undefined,
  recommendData: undefined as unknown,
  video: {poster: '', source: ''} as {poster?: string; source?: string},
  introduceExplain: [] as {protocolKey?: string; url?: string; icon?: string; content?: string}[],
  userName: '',
  /** Missing until offers are known; readers take 10. */
  limitMaxChannelNum: undefined as number | undefined,
  isSupportEntryEquity: false,
  isSupportProEquity: false,
  isSupportEntryGoods: false,
  isSupportProGoods: false,
  /** Levels, in lower case. */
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

  timeOffset: 0,
  nativeOffset: 0,
}
export type DataCacheState = typeof initial

/** What outlives a container. It is stored under these names. */
export const dataCache = {state: initial, reducers: {update: merge<DataCacheState>}}
