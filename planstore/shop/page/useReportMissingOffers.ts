import {useEffect, useEffectEvent} from 'react'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import {type GoodsPageState, isFilteredOut} from './goodsPageReducer'

interface ShopStatus {
  page: GoodsPageState
  isBusy: boolean
  screenName: string
}

/**
 * Logs an error if the shop has loaded, but the cameras and the server's display settings leave no offer, or if no plan
 * is selected.
 */
export function useReportMissingOffers({page, isBusy, screenName}: ShopStatus): void {
  const {list, plan, addOnList, addOn, isNoPlan} = page
  useReportWhen(!isBusy && isFilteredOut(list, plan), 'Product list empty after filter', {
    screenName,
    type: 'vipStrategy',
    result: list,
  })
  useReportWhen(!isBusy && isFilteredOut(addOnList, addOn), 'Product list empty after filter', {
    screenName,
    type: 'aiInsightStrategy',
    result: addOnList,
  })
  const isPlanMissing = list !== undefined && !isNoPlan && !plan.goods
  useReportWhen(!isBusy && isPlanMissing, 'No product data when formatting price', {screenName})
}

/** Logs an error each time the condition becomes true. */
function useReportWhen(condition: boolean, type: string, details: object) {
  const log = useEffectEvent(() => reportGoodsError(type, 'GradeSpecificationGoods', undefined, details))
  useEffect(() => {
    if (condition) log()
  }, [condition])
}
