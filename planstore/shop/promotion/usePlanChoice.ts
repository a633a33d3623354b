import {useState} from 'react'
import {lensesOf} from '../../common/devices/toggleCamera'
import {type PriceTag, priceTag} from '../../common/prices/priceTag'
import type {Goods} from '../../core/goods/types'
import type {Device} from '../../core/types'
import {chooseGoods, exactGoods, type Spec, valuesOf, type Wish, wishOf} from './chooseGoods'
import type {PromotedGoods} from './promotionGoods'

/**
 * Manages the cameras and the plan that the user selects in a promotion. `pageGrade`: grade selected on the promotion
 * screen.
 */
export function usePlanChoice(goodsList: readonly PromotedGoods[], pageGrade: string) {
  const [cameras, chooseCameras] = useState<readonly Device[]>([])
  const [wanted, setWanted] = useState<PromotedGoods>()
  const offered = goodsList.filter(({allowDeviceNumber}) => allowDeviceNumber >= lensesOf(cameras))
  const find = (goods?: Goods) => offered.find(({goodsId}) => goodsId === goods?.goodsId)
  // If the chosen plan doesn't cover the cameras, take the most similar one that does.
  const goods = find(wanted) ?? chooseGoods(offered, wanted ? wishOf(wanted) : {grade: pageGrade})
  return {
    cameras,
    chooseCameras,
    goods,
    grade: goods?.grade ?? pageGrade,
    /** Returns the values of a property that can be chosen for the selected cameras. */
    valuesOf: <S extends Spec>(spec: S) => valuesOf(offered, spec),
    choose: (spec: Spec, value: string | number) =>
      goods && setWanted(chooseGoods(offered, wishOf(goods, {[spec]: value}), spec)),
    /** Finds the plan that differs from the selected one only in these values. */
    exactly: (others: Wish) => goods && exactGoods(offered, wishOf(goods, others)),
    /** Returns the current price terms of a plan, or undefined if it's no longer on sale. */
    tagOf(goods: Goods): PriceTag | undefined {
      const sold = find(goods)
      return sold && priceTag(sold)
    },
  }
}

export type PlanChoice = ReturnType<typeof usePlanChoice>
