import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import {useState} from 'react'
import {readStore} from '../../core/appModel'
import type {PromotionResource} from '../../core/models/app'
import {type GradeBenefits, getGradesWithAlerts} from '../../core/records/parseBenefits'
import {parsePromotionResources} from '../../core/resources'
import {type CheapestOffer, getCountryRights} from '../../core/services/goods'
import {fetchGoodsResources, getPayEnterResource} from '../../core/services/resources'
import type {ChargeType} from '../../core/types'
import {cacheResponse, getCachedResponse} from './cachedResponses'
import {useGoodsContext} from './useGoodsContext'

interface GoodsResources {
  rightsList: GradeBenefits[]
  cheapList: CheapestOffer[]
  /** Lowercase names of the grades that include descriptive alerts. */
  supportDescriptiveAlertLevels: string[]
  /** URL of the shop where users in Russia buy vouchers instead of paying. Empty elsewhere, undefined until known. */
  pointCardSkipUrl: string | undefined
  promotionResources: PromotionResource[]
}

/**
 * Holds the data that a goods screen shows besides its offers, and returns a function to load each kind. If loading
 * fails, the previous data stays.
 */
export function useGoodsResources() {
  const {chargeType} = useGoodsContext()
  const [resources, setResources] = useState(getInitialResources)

  async function update(request: Promise<Partial<GoodsResources>>) {
    try {
      const fetched = await request
      setResources(resources => ({...resources, ...fetched}))
    } catch (failure) {
      reportError(failure)
    }
  }

  return {
    ...resources,
    paymentPlace: getPaymentPlace(resources),
    /** `appleFlag`: whether the App Store sells the plans, which affects the benefits of the grades. */
    loadRights: (appleFlag: boolean) => update(fetchRights(chargeType, appleFlag)),
    loadVoucherLink: () => update(fetchVoucherLink(resources.pointCardSkipUrl)),
    loadPromotionResources: () => update(fetchPromotionResources(chargeType)),
  }
}

const isInRussia = () => String(session.client.country).toLowerCase() === 'ru'

/**
 * Starts with the cached banner and AI marks, because they would move the cached plans and tabs if they appeared only with
 * the response.
 */
const getInitialResources = (): GoodsResources => ({
  rightsList: [],
  cheapList: [],
  supportDescriptiveAlertLevels: readStore().dataCache.supportDescriptiveAlertLevels,
  pointCardSkipUrl: isInRussia() ? undefined : '',
  promotionResources: parsePromotionResources(getCachedResponse('promotion', [])?.resourceMap),
})

/** Where users pay: in the app or, in Russia, in another company's shop for vouchers. Unknown until the server responds. */
type PaymentPlace = 'unknown' | 'here' | 'voucherShop'

function getPaymentPlace({pointCardSkipUrl}: GoodsResources): PaymentPlace {
  if (pointCardSkipUrl === undefined) return 'unknown'
  return pointCardSkipUrl ? 'voucherShop' : 'here'
}

async function fetchRights(chargeType: ChargeType, appleFlag: boolean) {
  const {rightsList, cheapList} = await getCountryRights({cheapType: 'all', chargeType, appleFlag})
  return {rightsList, cheapList, supportDescriptiveAlertLevels: getGradesWithAlerts(rightsList)}
}

/** Fetches the link to the voucher shop. If that fails and there is no previous link, users can pay in the app. */
async function fetchVoucherLink(previousLink: string | undefined) {
  if (!isInRussia()) return {}
  const link = await getPayEnterResource({resourceName: 'ResourceForRussiaPayEnter'}).catch(reportError)
  return {pointCardSkipUrl: typeof link === 'string' ? link : (previousLink ?? '')}
}

async function fetchPromotionResources(chargeType: ChargeType) {
  const response = await fetchGoodsResources({chargeType})
  cacheResponse('promotion', [], response)
  return {promotionResources: parsePromotionResources(response?.resourceMap)}
}
