import {useState} from 'react'
import {countLenses} from '../../common/devices/toggleCamera'
import {type PriceTag, toPriceTag} from '../../common/prices/toPriceTag'
import type {Goods} from '../../core/goods/types'
import type {Device} from '../../core/types'
import {
  type DesiredSpecs,
  findClosestGoods,
  findExactGoods,
  getOptionValues,
  type MatchedSpecName,
  toDesiredSpecs,
} from './findClosestGoods'
import type {PromotedGoods} from './promotionGoods'

/**
 * Manages the cameras and the plan that the user selects in a promotion. `pageGrade`: grade selected on the promotion
 * screen.
 */
export function usePlanChoice(goodsList: readonly PromotedGoods[], pageGrade: string) {
  const [cameras, chooseCameras] = useState<readonly Device[]>([])
  const [wanted, setWanted] = useState<PromotedGoods>()
  const offered = goodsList.filter(({allowDeviceNumber}) => allowDeviceNumber >= countLenses(cameras))
  const find = (goods?: Goods) => offered.find(({goodsId}) => goodsId === goods?.goodsId)
  // If the chosen plan doesn't cover the cameras, take the most similar one that does.
  const goods = find(wanted) ?? findClosestGoods(offered, wanted ? toDesiredSpecs(wanted) : {grade: pageGrade})
  return {
    cameras,
    chooseCameras,
    goods,
    grade: goods?.grade ?? pageGrade,
    /** Returns the available values of an option, given the selected cameras. */
    getOptions: <S extends MatchedSpecName>(spec: S) => getOptionValues(offered, spec),
    choose: (spec: MatchedSpecName, value: string | number) =>
      goods && setWanted(findClosestGoods(offered, toDesiredSpecs(goods, {[spec]: value}), spec)),
    /** Finds the plan that differs from the selected one only in these values. */
    findVariant: (others: DesiredSpecs) => goods && findExactGoods(offered, toDesiredSpecs(goods, others)),
    /** Returns the current price terms of a plan, or undefined if it's no longer offered. */
    getPriceTag(goods: Goods): PriceTag | undefined {
      const sold = find(goods)
      return sold && toPriceTag(sold)
    },
  }
}

export type PlanChoice = ReturnType<typeof usePlanChoice>
