import {toRecord} from '@app/runtime/parse/toRecord'
import {dispatch, readStore} from '../../core/appModel'
import {getCachedStatus} from '../../core/caches'
import {parseGoodsList} from '../../core/goods/parseGoodsList'
import type {PersonalizedValues} from '../../core/personalization'
import {isAiInsightActive, isCloudPlanActive} from '../../core/records/planActive'
import type {ChargeType, Device, Environment} from '../../core/types'
import {getGoodsCacheKey} from '../shared/getGoodsCacheKey'
import {type DisplaySettings, parseDisplaySettings} from './displaySettings'
import {countRequiredSlots, type GoodsEntry, isMemoryCardEntry} from './goodsEntry'
import {emptyGoodsPage, type GoodsPageState, goodsPageReducer} from './goodsPageReducer'

/**
 * Parses the display settings and drops those that don't apply: the filters if the offers are preset, and the "No Plan"
 * tab if `isDirect` is false.
 */
export function parseEntryDisplaySettings(
  {isDirect, preset}: GoodsEntry,
  display: PersonalizedValues,
): DisplaySettings {
  const settings = parseDisplaySettings(display)
  const hasNoPlanTab = isDirect && settings.hasNoPlanTab
  return {...settings, hasNoPlanTab, ...(preset && {grades: [], durations: []})}
}

/** Kinds of cached responses: display settings, personalized benefits and memory card status. */
type CachedResponseKey = 'page' | 'rights' | 'card'
const buildCacheKey = (responseKey: CachedResponseKey, devices: Device[]) =>
  `${getGoodsCacheKey('vipStrategy', devices)}_${responseKey}`

/** Caches a response for the next visit. */
export function cacheResponse(responseKey: CachedResponseKey, devices: Device[], answer: unknown): void {
  const {displayResultMap} = readStore().vasGoodsDataCache
  dispatch.vasGoodsDataCache.update({
    displayResultMap: {...displayResultMap, [buildCacheKey(responseKey, devices)]: answer},
  })
}

export const getCachedResponse = (responseKey: CachedResponseKey, devices: Device[]) =>
  toRecord(readStore().vasGoodsDataCache.displayResultMap?.[buildCacheKey(responseKey, devices)])

/**
 * Whether to preselect a plan even if the camera has a memory card, because it already has a plan or an auto-renewing
 * add-on. Uses the cached device status.
 */
function shouldPreselectPlan([device]: Device[]): boolean {
  const status = device && getCachedStatus(device)
  if (isCloudPlanActive(status?.strategyStatus)) return true
  const addOn = status?.aiInsightInfo
  return isAiInsightActive(addOn?.strategyStatus) && Boolean(addOn?.strategyInfo.renewFlag)
}

/** Builds the initial state of the shop screen, mostly from what was cached on the last visit. */
export function createInitialPage(entry: GoodsEntry, devices: Device[], environment: Environment): GoodsPageState {
  const {storedGoodsList} = readStore().vasGoodsDataCache
  const cameras = countRequiredSlots(entry, devices)
  const getCachedList = (chargeType: ChargeType) => {
    const answer = storedGoodsList?.[getGoodsCacheKey(chargeType, devices)]
    const list = answer && parseGoodsList(answer, environment)
    // Use the cached number of lenses only for a single camera. Lists for several cameras share one entry, which may
    // belong to other cameras.
    return list && (devices.length === 1 ? list : {...list, totalChannelNum: cameras})
  }
  const display = getCachedResponse('page', devices)
  const page: GoodsPageState = {
    ...emptyGoodsPage,
    environment,
    isDirect: entry.isDirect,
    cameras,
    hasMemoryCard: isMemoryCardEntry(
      entry,
      devices[0]?.sdcardStatus ?? getCachedResponse('card', devices)?.sdcardStatus,
    ),
    requested: {
      ...entry.requested,
      grade: entry.requested.grade ?? (shouldPreselectPlan(devices) ? 'Basic' : undefined),
    },
    displaySettings: display && parseEntryDisplaySettings(entry, display as PersonalizedValues),
  }
  if (entry.preset) {
    const list = parseGoodsList({groupItems: [{groupId: 0, groupName: '', goodItems: entry.preset}]}, environment)
    return goodsPageReducer(page, {type: 'loaded', isFresh: true, list})
  }
  const list = getCachedList('vipStrategy')
  const addOnList = getCachedList('aiInsightStrategy')
  const recommendData = storedGoodsList?.[getGoodsCacheKey('vipStrategy', devices)]?.recommendData
  return list ? goodsPageReducer(page, {type: 'loaded', isFresh: false, list, addOnList, recommendData}) : page
}
