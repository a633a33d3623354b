import type {Goods} from '../../core/goods/types'
import {gradeRank} from '../../core/grades/grades'

/** What can be chosen of a plan, the weightiest first. */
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

/** The values of one spec among the plans on offer, in display order. */
export const valuesOf = <S extends Spec>(goods: readonly Choosable[], spec: S): Choosable[S][] =>
  [
    ...new Set([...goods].sort((a, b) => place(a, spec) - place(b, spec)).map(item => specValue(item, spec))),
  ] as Choosable[S][]

/** The plan's own values, with others laid over them. */
export const wishOf = (goods: Choosable, others: Wish = {}): Wish => ({
  ...Object.fromEntries(specs.map(spec => [spec, specValue(goods, spec)])),
  ...others,
})

/** The plan that carries all of these values. */
export const exactGoods = <G extends Choosable>(goods: readonly G[], wish: Wish): G | undefined =>
  goods.find(item => specs.every(spec => specValue(item, spec) === wish[spec]))

/** The plan that carries the value just tapped and keeps the other wishes, the weightiest first. */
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
