import {toRecords} from '@app/runtime/parse/toRecords'
import {session} from '@app/runtime/session'
import {dispatch} from '../core/appModel'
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
const keyList = [
  VIDEO_KEY,
  ...['pic', 'text'].flatMap(form => introducedFeatures.map(feature => `service_introduction_${feature}_${form}`)),
]

/**
 * Loads the offers and benefits that are available in the user's country. Whatever can't be fetched keeps its value
 * from the last start.
 */
export async function fetchCatalog(): Promise<void> {
  const [rights, goods, resources] = await Promise.allSettled([
    getCountryRights({cheapType: 'all'}),
    fetchGoodsList(),
    fetchResourceConfigByType({keyList}),
  ])
  const rightsList = rights.status === 'fulfilled' ? rights.value.rightsList : undefined
  const goodsList = goods.status === 'fulfilled' ? goods.value.goodsList : undefined
  dispatch.dataCache.update({
    userName: session.username,
    ...(rights.status === 'fulfilled' && {rightsList, cheapList: rights.value.cheapList}),
    ...(goods.status === 'fulfilled' && {goodsList, recommendData: goods.value.answer.recommendData}),
    ...(resources.status === 'fulfilled' && parseIntroduction(resources.value)),
    ...buildCatalogFlags(rightsList, goodsList),
  })
  const lost = [rights, goods, resources].find(outcome => outcome.status === 'rejected')
  if (lost) throw lost.reason
}

async function fetchGoodsList() {
  const answer = await preloadGoods('vipStrategy')
  const {recommendProtocol, supportApplePromotion, isNewAppleId} = protectModuleConfig
  return fetchFormattedGoods({otherProps: {recommendProtocol, supportApplePromotion, isNewAppleId}}, answer)
}

function parseIntroduction({resourceList}: Awaited<ReturnType<typeof fetchResourceConfigByType>>) {
  const introduceExplain = toRecords(resourceList)
  const {url: source, icon: poster} = introduceExplain.find(({protocolKey}) => protocolKey === VIDEO_KEY) ?? {}
  return {introduceExplain, video: {source, poster}}
}
