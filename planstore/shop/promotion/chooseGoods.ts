import type {Goods} from '../../core/goods/types'
import {gradeRank} from '../../core/grades/grades'

/** Properties of a plan that can be chosen, the most important first. */
const specs = ['grade', 'renewFlag', 'allowDeviceNumber', 'serviceTime'] as const
export type Spec = (typeof specs)[number]
type Choosable = Pick<Goods, Spec>
type Value = string | number
export type Wish = Partial<Record<Spec, Value>>

const specValue = (goods: Choosable, spec: Spec): Value => (spec === 'grade' ? goods.grade.toLowerCase() : goods[spec])

function place(goods: Choosable, spec: Spec): number {
  if (spec === 'grade') return gradeRank(goods.grade, 'first')
  return spec === 'renewFlag' ? Number(goods.renewFlag === 'no') : goods[spec]
}

/** Returns the distinct values of a property among the plans on offer, in display order. */
export const valuesOf = <S extends Spec>(goods: readonly Choosable[], spec: S): Choosable[S][] =>
  [
    ...new Set([...goods].sort((a, b) => place(a, spec) - place(b, spec)).map(item => specValue(item, spec))),
  ] as Choosable[S][]

/** Returns the plan's own values, overridden by `others`. */
export const wishOf = (goods: Choosable, others: Wish = {}): Wish => ({
  ...Object.fromEntries(specs.map(spec => [spec, specValue(goods, spec)])),
  ...others,
})

/** Finds the plan that matches all values of `wish`. */
export const exactGoods = <G extends Choosable>(goods: readonly G[], wish: Wish): G | undefined =>
  goods.find(item => specs.every(spec => specValue(item, spec) === wish[spec]))

/** Finds the plan that has the value just tapped and best matches the other choices, the most important first. */
export function chooseGoods<G extends Choosable>(goods: readonly G[], wish: Wish, tapped?: Spec): G | undefined {
  const order = tapped ? [tapped, ...specs.filter(spec => spec !== tapped)] : specs
  let left = goods
  for (const spec of order) {
    const kept = left.filter(item => specValue(item, spec) === wish[spec])
    const first = valuesOf(left, spec)[0]
    left = kept.length ? kept : left.filter(item => specValue(item, spec) === first)
  }
  return left[0]
}
