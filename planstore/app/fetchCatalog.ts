/*
 * Fetches rights, goods and introduction resources in parallel and writes them to the data cache
 * in a single update, together with flags derived from the rights and goods. A failure is thrown
 * only after that update, so the parts that did arrive are kept.
 */
import {toRecords} from '@app/runtime/parse/toRecords'
import {session} from '@app/runtime/session'
import {dispatch} from '../core/appModel'
import type {DataCacheState} from '../core/models/dataCache'
import {fetchFormattedGoods, getCountryRights} from '../core/services/goods'
import {fetchResourceConfigByType} from '../core/services/resources'
import {protectModuleConfig} from '../core/settings/config'
import {preloadGoods} from '../shop/shared/preloadGoods'
import {buildCatalogFlags} from './buildCatalogFlags'

const VIDEO_KEY = 'vipIntroduceVideo'
const introducedFeatures = [
  'CloudStorage',
  'AiDetection',
  'DeviceShare',
  'SDcardDownload',
  'DeviceGuard',
  'SecurityReport',
]
/**
 * Gives 13 keys: the video, then six pictures such as `service_introduction_CloudStorage_pic`,
 * then the six matching texts.
 */
const keyList = [
  VIDEO_KEY,
  ...['pic', 'text'].flatMap(form => introducedFeatures.map(feature => `service_introduction_${feature}_${form}`)),
]

/**
 * Loads the offers and benefits that are available in the user's country. Whatever can't be fetched keeps its value
 * from the last start.
 */
export async function fetchCatalog(): Promise<void> {
  // `allSettled` rather than `all`, because one rejected request must not discard the results of
  // the other two.
  const [rights, goods, resources] = await Promise.allSettled([
    getCountryRights({cheapType: 'all'}),
    fetchGoodsList(),
    fetchResourceConfigByType({keyList}),
  ])
  const catalog: Partial<DataCacheState> = {userName: session.username}
  if (rights.status === 'fulfilled') {
    catalog.rightsList = rights.value.rightsList
    catalog.cheapList = rights.value.cheapList
  }
  if (goods.status === 'fulfilled') {
    catalog.goodsList = goods.value.goodsList
    catalog.recommendData = goods.value.answer.recommendData
  }
  if (resources.status === 'fulfilled') Object.assign(catalog, parseIntroduction(resources.value))
  const flags = buildCatalogFlags(catalog.rightsList, catalog.goodsList)
  dispatch.dataCache.update({...catalog, ...flags})

  // If several requests fail, only the first in the order rights, goods, resources is reported.
  const failedRequest = [rights, goods, resources].find(outcome => outcome.status === 'rejected')
  if (failedRequest) throw failedRequest.reason
}

async function fetchGoodsList() {
  const preloadedResponse = await preloadGoods('vipStrategy')
  // Read after the wait for the preloaded response, so the settings in force at that moment are
  // used.
  const {recommendProtocol, supportApplePromotion, isNewAppleId} = protectModuleConfig
  return fetchFormattedGoods({otherProps: {recommendProtocol, supportApplePromotion, isNewAppleId}}, preloadedResponse)
}

function parseIntroduction({resourceList}: Awaited<ReturnType<typeof fetchResourceConfigByType>>) {
  const introduceExplain = toRecords(resourceList)
  // Without an entry for the video, source and poster are undefined and the rest of the
  // introduction is still stored.
  const {url: source, icon: poster} = introduceExplain.find(({protocolKey}) => protocolKey === VIDEO_KEY) ?? {}
  return {introduceExplain, video: {source, poster}}
}
