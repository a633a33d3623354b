import type {Goods} from '../../core/goods/types'
import {gradeRank} from '../../core/grades/grades'

/** Options of a plan, by descending priority when looking for the closest match. */
const specs = ['grade', 'renewFlag', 'allowDeviceNumber', 'serviceTime'] as const
export type MatchedSpecName = (typeof specs)[number]
type GoodsSpecs = Pick<Goods, MatchedSpecName>
type SpecValue = string | number
export type DesiredSpecs = Partial<Record<MatchedSpecName, SpecValue>>

const specValue = (goods: GoodsSpecs, spec: MatchedSpecName): SpecValue =>
  spec === 'grade' ? goods.grade.toLowerCase() : goods[spec]

function getSortKey(goods: GoodsSpecs, spec: MatchedSpecName): number {
  if (spec === 'grade') return gradeRank(goods.grade, 'first')
  return spec === 'renewFlag' ? Number(goods.renewFlag === 'no') : goods[spec]
}

/** Returns the distinct values of an option among the plans, in display order. */
export const getOptionValues = <S extends MatchedSpecName>(goods: readonly GoodsSpecs[], spec: S): GoodsSpecs[S][] =>
  [
    ...new Set([...goods].sort((a, b) => getSortKey(a, spec) - getSortKey(b, spec)).map(item => specValue(item, spec))),
  ] as GoodsSpecs[S][]

/** Returns the option values of a plan, with some of them replaced. */
export const toDesiredSpecs = (goods: GoodsSpecs, overrides: DesiredSpecs = {}): DesiredSpecs => ({
  ...Object.fromEntries(specs.map(spec => [spec, specValue(goods, spec)])),
  ...overrides,
})

/** Finds the plan that has exactly the desired option values. */
export const findExactGoods = <G extends GoodsSpecs>(goods: readonly G[], wish: DesiredSpecs): G | undefined =>
  goods.find(item => specs.every(spec => specValue(item, spec) === wish[spec]))

/** Finds the plan that has the value just tapped and otherwise comes closest to the desired ones. */
export function findClosestGoods<G extends GoodsSpecs>(
  goods: readonly G[],
  wish: DesiredSpecs,
  tapped?: MatchedSpecName,
): G | undefined {
  const order = tapped ? [tapped, ...specs.filter(spec => spec !== tapped)] : specs
  let candidates = goods
  for (const spec of order) {
    const kept = candidates.filter(item => specValue(item, spec) === wish[spec])
    const first = getOptionValues(candidates, spec)[0]
    candidates = kept.length ? kept : candidates.filter(item => specValue(item, spec) === first)
  }
  return candidates[0]
}
