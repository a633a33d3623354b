import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import {useState} from 'react'
import type {PromotionResource} from '../../core/models/app'
import {parseRecords} from '../../core/records/fields'
import {type GradeBenefits, getGradesWithAlerts} from '../../core/records/parseBenefits'
import {parsePromotionResources} from '../../core/resources'
import {type CheapestOffer, getCountryRights, getGoodsRightsContrast} from '../../core/services/goods'
import {fetchGoodsResources, getPayEnterResource} from '../../core/services/resources'
import {useGoodsContext} from './useGoodsContext'

interface GoodsResources {
  rightsList: GradeBenefits[]
  cheapList: CheapestOffer[]
  /** Lowercase names of the grades that include descriptive alerts. */
  supportDescriptiveAlertLevels: string[]
  /** Differences between the grades. */
  goodsRightsContrast: Record<string, unknown>[]
  /** URL of the shop where users in Russia buy vouchers instead of paying. Empty elsewhere, undefined until known. */
  pointCardSkipUrl: string | undefined
  promotionResources: PromotionResource[]
}

const emptyResources: GoodsResources = {
  rightsList: [],
  cheapList: [],
  supportDescriptiveAlertLevels: [],
  goodsRightsContrast: [],
  pointCardSkipUrl: '',
  promotionResources: [],
}

/** Where users pay: in the app or, in Russia, in another company's shop for vouchers. Unknown until the server responds. */
type PaymentPlace = 'unknown' | 'here' | 'voucherShop'

function getPaymentPlace({pointCardSkipUrl}: GoodsResources): PaymentPlace {
  if (pointCardSkipUrl === undefined) return 'unknown'
  return pointCardSkipUrl ? 'voucherShop' : 'here'
}

const isInRussia = () => String(session.client.country).toLowerCase() === 'ru'

/**
 * Loads the data that a goods screen shows besides its offers. Each loader resolves to whether it succeeded. If not,
 * the previous data stays.
 */
export function useGoodsResources() {
  const {chargeType} = useGoodsContext()
  const [resources, setResources] = useState(() =>
    isInRussia() ? {...emptyResources, pointCardSkipUrl: undefined} : emptyResources,
  )

  async function load(ask: () => Promise<Partial<GoodsResources>>): Promise<boolean> {
    try {
      const loaded = await ask()
      setResources(resources => ({...resources, ...loaded}))
      return true
    } catch (failure) {
      reportError(failure)
      return false
    }
  }

  return {
    ...resources,
    paymentPlace: getPaymentPlace(resources),
    /** `appleFlag`: whether the App Store sells the plans, which affects the benefits of the grades. */
    loadRights: (appleFlag: boolean) =>
      load(async () => {
        const {rightsList, cheapList} = await getCountryRights({cheapType: 'all', chargeType, appleFlag})
        return {rightsList, cheapList, supportDescriptiveAlertLevels: getGradesWithAlerts(rightsList)}
      }),
    loadRightsContrast: () =>
      load(async () => {
        const goodsRightsContrast = parseRecords((await getGoodsRightsContrast({chargeType}))?.list)
        return goodsRightsContrast.length ? {goodsRightsContrast} : {}
      }),
    loadVoucherLink: () =>
      load(async () => {
        if (!isInRussia()) return {}
        const link = await getPayEnterResource({resourceName: 'ResourceForRussiaPayEnter'}).catch(reportError)
        return {pointCardSkipUrl: typeof link === 'string' ? link : (resources.pointCardSkipUrl ?? '')}
      }),
    loadPromotionResources: () =>
      load(async () => ({
        promotionResources: parsePromotionResources((await fetchGoodsResources({chargeType}))?.resourceMap),
      })),
  }
}
