import type {Goods} from '../../core/goods/types'
import {gradeRank} from '../../core/grades/grades'

/** Options of a plan, by descending priority when looking for the closest match. */
const optionNames = ['grade', 'renewFlag', 'allowDeviceNumber', 'serviceTime'] as const
export type OptionName = (typeof optionNames)[number]
type GoodsOptions = Pick<Goods, OptionName>
type OptionValue = string | number
export type DesiredOptions = Partial<Record<OptionName, OptionValue>>

/** Returns the value of an option. Grades are in lower case, as their case varies between plans. */
const getOptionValue = (goods: GoodsOptions, option: OptionName): OptionValue =>
  option === 'grade' ? goods.grade.toLowerCase() : goods[option]

/** Returns the distinct values of an option among the plans, in display order. */
export function getOptionValues<O extends OptionName>(goods: readonly GoodsOptions[], option: O): GoodsOptions[O][] {
  const sortedGoods = [...goods].sort((a, b) => getSortKey(a, option) - getSortKey(b, option))
  const values = sortedGoods.map(item => getOptionValue(item, option))
  return [...new Set(values)] as GoodsOptions[O][]
}

function getSortKey(goods: GoodsOptions, option: OptionName): number {
  switch (option) {
    case 'grade':
      return gradeRank(goods.grade, 'first')
    case 'renewFlag':
      // Renewing plans come first.
      return goods.renewFlag === 'no' ? 1 : 0
    default:
      return goods[option]
  }
}

/** Returns the option values of a plan, with some of them replaced. */
export const toDesiredOptions = (goods: GoodsOptions, overrides: DesiredOptions = {}): DesiredOptions => ({
  ...Object.fromEntries(optionNames.map(option => [option, getOptionValue(goods, option)])),
  ...overrides,
})

/** Finds the plan that has exactly the desired option values. */
export const findExactGoods = <G extends GoodsOptions>(goods: readonly G[], desired: DesiredOptions): G | undefined =>
  goods.find(item => optionNames.every(option => getOptionValue(item, option) === desired[option]))

/**
 * Finds the plan that comes closest to the desired option values. If the user has just tapped an option, that one takes
 * precedence. Where no plan has the desired value, the first one in display order counts instead.
 */
export function findClosestGoods<G extends GoodsOptions>(
  goods: readonly G[],
  desired: DesiredOptions,
  tappedOption?: OptionName,
): G | undefined {
  const otherOptions = optionNames.filter(option => option !== tappedOption)
  const optionsByPriority = tappedOption ? [tappedOption, ...otherOptions] : optionNames
  let candidates = goods
  for (const option of optionsByPriority) {
    const values = getOptionValues(candidates, option)
    const value = values.find(available => available === desired[option]) ?? values[0]
    candidates = candidates.filter(item => getOptionValue(item, option) === value)
  }
  return candidates[0]
}
