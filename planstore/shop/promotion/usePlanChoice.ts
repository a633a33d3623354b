import {useState} from 'react'
import {countLenses} from '../../common/devices/toggleCamera'
import {type PriceTag, toPriceTag} from '../../common/prices/toPriceTag'
import type {Goods} from '../../core/goods/types'
import type {Device} from '../../core/types'
import {
  type DesiredOptions,
  findClosestGoods,
  findExactGoods,
  getOptionValues,
  type OptionName,
  toDesiredOptions,
} from './findClosestGoods'
import type {PromotedGoods} from './toPromotedGoods'

/**
 * Manages the cameras and the plan that the user selects in a promotion. `pageGrade`: grade selected on the promotion
 * screen.
 */
export function usePlanChoice(goodsList: readonly PromotedGoods[], pageGrade: string) {
  const [cameras, chooseCameras] = useState<readonly Device[]>([])
  const [lastChosen, setLastChosen] = useState<PromotedGoods>()
  /** Plans that cover the selected cameras. */
  const offered = goodsList.filter(({allowDeviceNumber}) => allowDeviceNumber >= countLenses(cameras))
  const findOffered = ({goodsId}: Goods) => offered.find(item => item.goodsId === goodsId)

  function getSelectedGoods(): PromotedGoods | undefined {
    if (!lastChosen) return findClosestGoods(offered, {grade: pageGrade})
    // If the chosen plan doesn't cover the cameras, take the most similar one that does.
    return findOffered(lastChosen) ?? findClosestGoods(offered, toDesiredOptions(lastChosen))
  }
  const goods = getSelectedGoods()

  return {
    cameras,
    chooseCameras,
    /** Selected plan, or undefined if none covers the cameras. */
    goods,
    grade: goods?.grade ?? pageGrade,
    /** Returns the available values of an option, given the selected cameras. */
    getOptions: <O extends OptionName>(option: O) => getOptionValues(offered, option),
    /** Selects the plan that has this value and otherwise comes closest to the selected plan. */
    chooseOption(option: OptionName, value: string | number) {
      if (goods) setLastChosen(findClosestGoods(offered, toDesiredOptions(goods, {[option]: value}), option))
    },
    /** Finds the plan that differs from the selected one only in these values. */
    findVariant: (others: DesiredOptions) => goods && findExactGoods(offered, toDesiredOptions(goods, others)),
    /** Returns the current price terms of a plan, or undefined if it's no longer offered. */
    getPriceTag(tapped: Goods): PriceTag | undefined {
      const current = findOffered(tapped)
      return current && toPriceTag(current)
    },
  }
}

export type PlanChoice = ReturnType<typeof usePlanChoice>
