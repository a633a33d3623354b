import {useState} from 'react'
import {lensesOf} from '../../common/devices/toggleCamera'
import {type PriceTag, priceTag} from '../../common/prices/priceTag'
import type {Goods} from '../../core/goods/types'
import type {Device} from '../../core/types'
import {chooseGoods, exactGoods, type Spec, valuesOf, type Wish, wishOf} from './chooseGoods'
import type {PromotedGoods} from './promotionGoods'

/** The cameras that a promotion's plan is to cover, and the plan itself. `pageGrade`: the one that the page shows. */
export function usePlanChoice(goodsList: readonly PromotedGoods[], pageGrade: string) {
  const [cameras, chooseCameras] = useState<readonly Device[]>([])
  const [wanted, setWanted] = useState<PromotedGoods>()
  const offered = goodsList.filter(({allowDeviceNumber}) => allowDeviceNumber >= lensesOf(cameras))
  const find = (goods?: Goods) => offered.find(({goodsId}) => goodsId === goods?.goodsId)
  // Where the cameras don't fit into what the user chose, what is like it takes its place.
  const goods = find(wanted) ?? chooseGoods(offered, wanted ? wishOf(wanted) : {grade: pageGrade})
  return {
    cameras,
    chooseCameras,
    goods,
    grade: goods?.grade ?? pageGrade,
    /** What can be chosen of a plan. */
    valuesOf: <S extends Spec>(spec: S) => valuesOf(offered, spec),
    choose: (spec: Spec, value: string | number) =>
      goods && setWanted(chooseGoods(offered, wishOf(goods, {[spec]: value}), spec)),
    /** The plan that differs from the chosen one in nothing else. */
    exactly: (others: Wish) => goods && exactGoods(offered, wishOf(goods, others)),
    /** On what terms a plan is sold by now; nothing for one that isn't. */
    tagOf(goods: Goods): PriceTag | undefined {
      const sold = find(goods)
      return sold && priceTag(sold)
    },
  }
}

export type PlanChoice = ReturnType<typeof usePlanChoice>
