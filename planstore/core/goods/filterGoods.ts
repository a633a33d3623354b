import type {Id} from '../types'
import type {GoodsList} from './parseGoodsList'
import type {Goods} from './types'

interface FieldValues {
  specName: string
  specValue?: unknown[]
}

interface Filter {
  /** IDs of offers to leave out. */
  excludedIds?: Id[]
  /** Field values that offers must not have. */
  exclude?: FieldValues[]
  /** Field values that offers must have. */
  require?: FieldValues[]
}

/** Returns the offers with room for the selected cameras, without those that the screen doesn't sell. */
export function filterGoods(
  {offers, totalChannelNum}: GoodsList,
  {excludedIds = [], exclude = [], require = []}: Filter,
): Goods[] {
  const excludedIdStrings = excludedIds.map(String)
  return offers
    .filter(({allowDeviceNumber}) => allowDeviceNumber >= totalChannelNum)
    .filter(({goodsId}) => !excludedIdStrings.includes(String(goodsId)))
    .filter(goods => !exclude.some(values => hasValue(goods, values)))
    .filter(goods => require.every(values => hasValue(goods, values)))
}

const hasValue = (goods: Goods, {specName, specValue = []}: FieldValues) =>
  specValue.includes(goods[specName as keyof Goods])
