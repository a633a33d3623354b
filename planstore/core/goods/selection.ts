import type {Id} from '../types'
import type {Spec, SpecName, SpecValue} from './specs'
import type {Goods} from './types'

/** Selected offer, with the value of each of its options: grade, renewal, cameras and duration. */
export interface Selection {
  /** One offer per `_key`. */
  offers: Goods[]
  /**
   * Values that the server wants to be shown, in its order. If there are none for an option, all its values are shown
   * in their default order.
   */
  prefer: Partial<Record<SpecName, SpecValue[]>>
  chosen: Partial<Record<SpecName, SpecValue>>
  goods?: Goods
}

export type SelectionAction =
  | {
      type: 'loaded'
      offers: Goods[]
      prefer?: Selection['prefer']
      want?: {goodsId?: Id; key?: string; grade?: string}
    }
  | {type: 'chose'; spec: SpecName; value: SpecValue}

export const nothingChosen: Selection = {offers: [], prefer: {}, chosen: {}}

const same = (a: unknown, b: unknown) => a !== undefined && String(a) === String(b)

/** Returns the available values of an option, given the options selected before it. */
export function choices(specs: Spec[], {offers, prefer, chosen}: Selection, name: SpecName): SpecValue[] {
  const place = specs.findIndex(spec => spec.name === name)
  const spec = specs[place]
  if (!spec) return []
  const above = specs.slice(0, place)
  const left = offers.filter(offer => above.every(({name}) => same(offer[name], chosen[name])))
  return valuesOf(left, spec, prefer)
}

/** Returns the offers that differ from the selected one only in their duration. */
export function durationsOf({offers, prefer, chosen, goods}: Selection, specs: Spec[]): Goods[] {
  const isSame = (offer: Goods) => specs.every(({name}) => name === 'serviceTime' || offer[name] === goods?.[name])
  const siblings = offers.filter(isSame)
  return choices(specs, {offers, prefer, chosen}, 'serviceTime').flatMap(
    time => siblings.find(({serviceTime}) => serviceTime === Number(time)) ?? [],
  )
}

function valuesOf(offers: Goods[], {name, compare}: Spec, prefer: Selection['prefer']): SpecValue[] {
  const values = [...new Map(offers.map(offer => [String(offer[name]), offer[name]])).values()]
  const wanted = prefer[name]
  if (!wanted?.length) return values.sort(compare)
  return wanted.flatMap(value => values.filter(option => same(option, value)))
}

/** Changes one option. Keeps the options before it, and those after it as far as the new combination is on sale. */
function narrow(specs: Spec[], state: Selection, changed: number, value: SpecValue): Selection {
  let left = state.offers
  const chosen: Selection['chosen'] = {}
  for (const [place, spec] of specs.entries()) {
    const {name} = spec
    const wish = place === changed ? value : state.chosen[name]
    const values = valuesOf(left, spec, state.prefer)
    const isKept = place < changed || values.some(option => same(option, wish))
    const isOffered = (option: SpecValue) => left.some(offer => same(offer[name], option) && !offer.disabled)
    const next = place === specs.length - 1 ? values.find(isOffered) : values[0]
    const pick = isKept ? wish : next
    chosen[name] = pick
    left = left.filter(offer => same(offer[name], pick))
  }
  return {...state, chosen, goods: left[0]}
}

export function selectionReducer(specs: Spec[], state: Selection, action: SelectionAction): Selection {
  if (action.type === 'loaded') return loaded(specs, state, action)
  const changed = specs.findIndex(({name}) => name === action.spec)
  return narrow(specs, state, changed, action.value)
}

/**
 * Selects an offer, by priority: the requested offer, the one selected before (unless only a grade is requested), the
 * requested key, the requested grade, the first offer.
 */
function loaded(
  specs: Spec[],
  state: Selection,
  {offers, prefer = {}, want = {}}: SelectionAction & {type: 'loaded'},
): Selection {
  const [first] = specs
  if (!offers.length || !first) return {...nothingChosen, prefer}
  const isGradeWanted = Boolean(want.grade) && !want.key
  const before = want.goodsId === undefined && !isGradeWanted ? state.goods : undefined
  const goodsId = want.goodsId ?? before?.goodsId
  const found = offers.find(offer => (goodsId === undefined ? offer._key === want.key : same(offer.goodsId, goodsId)))
  if (found) {
    const chosen = Object.fromEntries(specs.map(({name}) => [name, found[name]]))
    return {offers, prefer, chosen, goods: found}
  }
  // Refetched offers may have new IDs. The options selected before still apply then.
  const chosen = before ? state.chosen : {}
  const wish = chosen[first.name] ?? (isGradeWanted && want.goodsId === undefined ? want.grade : undefined)
  const value = wish ?? valuesOf(offers, first, prefer)[0]
  return value === undefined ? state : narrow(specs, {offers, prefer, chosen}, 0, value)
}
