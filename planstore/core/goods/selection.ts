import type {Id} from '../types'
import type {Spec, SpecName, SpecValue} from './specs'
import type {Goods} from './types'

/** Selected offer, with the value of each of its options: grade, renewal, cameras and duration. */
export interface SelectionState {
  /** One offer per `_key`. */
  offers: Goods[]
  /**
   * Values that the server wants to be shown, in its order. If there are none for an option, all its values are shown
   * in their default order.
   */
  shownValues: Partial<Record<SpecName, SpecValue[]>>
  chosen: Partial<Record<SpecName, SpecValue>>
  goods?: Goods
}

export type SelectionAction =
  | {
      type: 'loaded'
      offers: Goods[]
      shownValues?: SelectionState['shownValues']
      requested?: {goodsId?: Id; key?: string; grade?: string}
    }
  | {type: 'chose'; spec: SpecName; value: SpecValue}

export const emptySelection: SelectionState = {offers: [], shownValues: {}, chosen: {}}

const same = (a: unknown, b: unknown) => a !== undefined && String(a) === String(b)

/** Returns the available values of an option, given the options selected before it. */
export function choices(specs: Spec[], {offers, shownValues, chosen}: SelectionState, name: SpecName): SpecValue[] {
  const place = specs.findIndex(spec => spec.name === name)
  const spec = specs[place]
  if (!spec) return []
  const previousSpecs = specs.slice(0, place)
  const matchingOffers = offers.filter(offer => previousSpecs.every(({name}) => same(offer[name], chosen[name])))
  return getOptionValues(matchingOffers, spec, shownValues)
}

/** Returns the offers that differ from the selected one only in their duration. */
export function getDurationVariants({offers, shownValues, chosen, goods}: SelectionState, specs: Spec[]): Goods[] {
  const isSame = (offer: Goods) => specs.every(({name}) => name === 'serviceTime' || offer[name] === goods?.[name])
  const siblings = offers.filter(isSame)
  return choices(specs, {offers, shownValues, chosen}, 'serviceTime').flatMap(
    time => siblings.find(({serviceTime}) => serviceTime === Number(time)) ?? [],
  )
}

function getOptionValues(
  offers: Goods[],
  {name, compare}: Spec,
  shownValues: SelectionState['shownValues'],
): SpecValue[] {
  const values = [...new Map(offers.map(offer => [String(offer[name]), offer[name]])).values()]
  const wanted = shownValues[name]
  if (!wanted?.length) return values.sort(compare)
  return wanted.flatMap(value => values.filter(option => same(option, value)))
}

/** Changes one option. Keeps the options before it, and those after it that are still available with the new value. */
function changeOption(specs: Spec[], state: SelectionState, specIndex: number, value: SpecValue): SelectionState {
  let remainingOffers = state.offers
  const chosen: SelectionState['chosen'] = {}
  for (const [place, spec] of specs.entries()) {
    const {name} = spec
    const wantedValue = place === specIndex ? value : state.chosen[name]
    const values = getOptionValues(remainingOffers, spec, state.shownValues)
    const isKept = place < specIndex || values.some(option => same(option, wantedValue))
    const isOffered = (option: SpecValue) => remainingOffers.some(offer => same(offer[name], option) && !offer.disabled)
    const next = place === specs.length - 1 ? values.find(isOffered) : values[0]
    const newValue = isKept ? wantedValue : next
    chosen[name] = newValue
    remainingOffers = remainingOffers.filter(offer => same(offer[name], newValue))
  }
  return {...state, chosen, goods: remainingOffers[0]}
}

export function selectionReducer(specs: Spec[], state: SelectionState, action: SelectionAction): SelectionState {
  if (action.type === 'loaded') return loaded(specs, state, action)
  const specIndex = specs.findIndex(({name}) => name === action.spec)
  return changeOption(specs, state, specIndex, action.value)
}

/**
 * Selects an offer by the first of these that is given: the requested ID, the previous selection (unless only a grade
 * is requested), the requested key, the requested grade. If no offer matches, selects the first one.
 */
function loaded(
  specs: Spec[],
  state: SelectionState,
  {offers, shownValues = {}, requested = {}}: SelectionAction & {type: 'loaded'},
): SelectionState {
  const [first] = specs
  if (!offers.length || !first) return {...emptySelection, shownValues}
  const isGradeWanted = Boolean(requested.grade) && !requested.key
  const previousGoods = requested.goodsId === undefined && !isGradeWanted ? state.goods : undefined
  const goodsId = requested.goodsId ?? previousGoods?.goodsId
  const found = offers.find(offer =>
    goodsId === undefined ? offer._key === requested.key : same(offer.goodsId, goodsId),
  )
  if (found) {
    const chosen = Object.fromEntries(specs.map(({name}) => [name, found[name]]))
    return {offers, shownValues, chosen, goods: found}
  }
  // Refetched offers may have new IDs. If so, look for an offer with the previously selected options.
  const chosen = previousGoods ? state.chosen : {}
  const wish = chosen[first.name] ?? (isGradeWanted && requested.goodsId === undefined ? requested.grade : undefined)
  const value = wish ?? getOptionValues(offers, first, shownValues)[0]
  return value === undefined ? state : changeOption(specs, {offers, shownValues, chosen}, 0, value)
}
