import {readStore} from '../../core/appModel'
import {getCachedStatus} from '../../core/caches'
import {parseGoodsList} from '../../core/goods/parseGoodsList'
import type {GoodsResponse} from '../../core/goods/types'
import type {PersonalizedValues} from '../../core/personalization'
import {isAiInsightActive, isCloudPlanActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'
import {getCachedResponse} from '../shared/cachedResponses'
import {getGoodsCacheKey} from '../shared/getGoodsCacheKey'
import {parseDisplaySettings} from './displaySettings'
import {countRequiredSlots, type GoodsEntry, isMemoryCardEntry, parsePresetOffers} from './goodsEntry'
import {emptyGoodsPage, type GoodsPageState, goodsPageReducer} from './goodsPageReducer'

/**
 * Builds the initial state of the shop screen, with the preset offers if there are any, otherwise with those that were
 * cached on the last visit.
 */
export function createInitialPage(entry: GoodsEntry, devices: Device[]): GoodsPageState {
  const page = createPageWithoutOffers(entry, devices)
  const presetList = parsePresetOffers(entry)
  if (presetList) return goodsPageReducer(page, {type: 'loaded', isFresh: true, list: presetList})

  function parseCachedList(response: GoodsResponse) {
    const list = parseGoodsList(response)
    // Use the cached number of lenses only for a single camera. Lists for several cameras share one entry, which may
    // belong to other cameras.
    return devices.length === 1 ? list : {...list, totalChannelNum: page.cameras}
  }
  const {storedGoodsList} = readStore().vasGoodsDataCache
  const planResponse = storedGoodsList?.[getGoodsCacheKey('vipStrategy', devices)]
  const addOnResponse = storedGoodsList?.[getGoodsCacheKey('aiInsightStrategy', devices)]
  if (!planResponse) return page
  return goodsPageReducer(page, {
    type: 'loaded',
    isFresh: false,
    list: parseCachedList(planResponse),
    addOnList: addOnResponse && parseCachedList(addOnResponse),
    recommendData: planResponse.recommendData,
  })
}

function createPageWithoutOffers(entry: GoodsEntry, devices: Device[]): GoodsPageState {
  // Wait for the server's display settings only if it controls the shop's appearance.
  const display = getCachedResponse('page', devices) ?? (entry.isDirect ? undefined : {})
  const sdcardStatus = devices[0]?.sdcardStatus ?? getCachedResponse('card', devices)?.sdcardStatus
  const defaultGrade = shouldPreselectPlan(devices[0]) ? 'Basic' : undefined
  return {
    ...emptyGoodsPage,
    cameras: countRequiredSlots(entry, devices),
    hasMemoryCard: isMemoryCardEntry(entry, sdcardStatus),
    requested: {...entry.requested, grade: entry.requested.grade ?? defaultGrade},
    displaySettings: display && parseDisplaySettings(entry, display as PersonalizedValues),
  }
}

/**
 * Whether to preselect a plan even if the camera has a memory card, because it already has a plan or an auto-renewing
 * add-on. Uses the cached device status.
 */
function shouldPreselectPlan(device: Device | undefined): boolean {
  const status = device && getCachedStatus(device)
  if (isCloudPlanActive(status?.strategyStatus)) return true
  const addOn = status?.aiInsightInfo
  return isAiInsightActive(addOn?.strategyStatus) && Boolean(addOn?.strategyInfo.renewFlag)
}
