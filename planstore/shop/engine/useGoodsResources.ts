import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import {useState} from 'react'
import type {PromotionResource} from '../../core/models/app'
import type {GradeRights} from '../../core/models/dataCache'
import {records} from '../../core/records/fields'
import {RightsKey} from '../../core/records/types'
import {readPromotionResources} from '../../core/resources'
import {type CheapGoods, getCountryRights, getGoodsRightsContrast} from '../../core/services/goods'
import {getGoodsResources, getPayEnterResource} from '../../core/services/resources'
import {useGoodsEngine} from './useGoodsEngine'

interface GoodsResources {
  rightsList: GradeRights[]
  cheapList: CheapGoods[]
  /** Lowercase names of the grades that include descriptive alerts. */
  supportDescriptiveAlertLevels: string[]
  /** Differences between the grades. */
  goodsRightsContrast: Record<string, unknown>[]
  /** URL of the shop where users in Russia buy vouchers instead of paying. Empty elsewhere, undefined until known. */
  pointCardSkipUrl: string | undefined
  promotionResources: PromotionResource[]
}

const none: GoodsResources = {
  rightsList: [],
  cheapList: [],
  supportDescriptiveAlertLevels: [],
  goodsRightsContrast: [],
  pointCardSkipUrl: '',
  promotionResources: [],
}

const isInRussia = () => String(session.client.country).toLowerCase() === 'ru'

const includes = ({attrList}: GradeRights, type: string) =>
  records(attrList).some(({rightsType}) => rightsType === type)

/**
 * Loads what a goods screen shows besides its offers. Each load resolves to whether it succeeded. After a failure, the
 * previous data stays.
 */
export function useGoodsResources() {
  const {chargeType} = useGoodsEngine()
  const [resources, setResources] = useState(() => (isInRussia() ? {...none, pointCardSkipUrl: undefined} : none))

  async function load(ask: () => Promise<Partial<GoodsResources>>): Promise<boolean> {
    try {
      const news = await ask()
      setResources(resources => ({...resources, ...news}))
      return true
    } catch (failure) {
      reportError(failure)
      return false
    }
  }

  return {
    ...resources,
    /** `appleFlag`: whether the App Store sells the plans, which affects the benefits of the grades. */
    loadRights: (appleFlag: boolean) =>
      load(async () => {
        const {rightsList, cheapList} = await getCountryRights({cheapType: 'all', chargeType, appleFlag})
        const alerting = rightsList.filter(rights => includes(rights, RightsKey.descriptiveAlert))
        const supportDescriptiveAlertLevels = alerting.map(({level}) => String(level).toLowerCase())
        return {rightsList, cheapList, supportDescriptiveAlertLevels}
      }),
    loadRightsContrast: () =>
      load(async () => {
        const goodsRightsContrast = records((await getGoodsRightsContrast({chargeType}))?.list)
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
        promotionResources: readPromotionResources((await getGoodsResources({chargeType}))?.resourceMap),
      })),
  }
}
