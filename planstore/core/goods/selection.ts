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
  /** Selected value of each option. */
  chosen: Partial<Record<SpecName, SpecValue>>
  goods?: Goods
}

/** Offer to select, by its ID, its `_key` or its grade. */
interface RequestedOffer {
  goodsId?: Id
  key?: string
  grade?: string
}

export type SelectionAction =
  | {
      type: 'loaded'
      offers: Goods[]
      shownValues?: SelectionState['shownValues']
      /** If undefined, the current selection is kept where possible. */
      requested?: RequestedOffer | undefined
    }
  | {type: 'chose'; spec: SpecName; value: SpecValue}

export const emptySelection: SelectionState = {offers: [], shownValues: {}, chosen: {}}

/** Whether two values are the same, even if one of them is a string and the other a number. */
const isSameValue = (a: unknown, b: unknown) => a !== undefined && String(a) === String(b)

/** Returns the available values of an option, given the options selected before it. */
export function choices(specs: Spec[], {offers, shownValues, chosen}: SelectionState, name: SpecName): SpecValue[] {
  const specIndex = specs.findIndex(spec => spec.name === name)
  const spec = specs[specIndex]
  if (!spec) return []
  const previousSpecs = specs.slice(0, specIndex)
  const matchingOffers = offers.filter(offer => previousSpecs.every(({name}) => isSameValue(offer[name], chosen[name])))
  return getOptionValues(matchingOffers, spec, shownValues)
}

/** Returns the offers that differ from the selected one only in their duration. */
export function getDurationVariants(selection: SelectionState, specs: Spec[]): Goods[] {
  const {offers, goods} = selection
  const otherSpecs = specs.filter(({name}) => name !== 'serviceTime')
  const variants = offers.filter(offer => otherSpecs.every(({name}) => offer[name] === goods?.[name]))
  return choices(specs, selection, 'serviceTime')
    .map(duration => variants.find(({serviceTime}) => serviceTime === Number(duration)))
    .filter(variant => variant !== undefined)
}

/** Returns the values of an option that the offers have, in the order in which they are shown. */
function getOptionValues(
  offers: Goods[],
  {name, compare}: Spec,
  shownValues: SelectionState['shownValues'],
): SpecValue[] {
  const values = [...new Set(offers.map(offer => offer[name]))]
  const listedValues = shownValues[name]
  if (!listedValues?.length) return values.sort(compare)
  return listedValues
    .map(listed => values.find(value => isSameValue(value, listed)))
    .filter(value => value !== undefined)
}

export function selectionReducer(specs: Spec[], state: SelectionState, action: SelectionAction): SelectionState {
  return action.type === 'loaded' ? selectLoadedOffer(specs, state, action) : changeOption(specs, state, action)
}

/** Selects the wanted offer or, if it isn't on sale, the one that is closest to the wanted options. */
function selectLoadedOffer(
  specs: Spec[],
  state: SelectionState,
  {offers, shownValues = {}, requested = {}}: SelectionAction & {type: 'loaded'},
): SelectionState {
  // In every plan family, the first option is the grade.
  const [gradeSpec] = specs
  if (!offers.length || !gradeSpec) return {...emptySelection, shownValues}

  const {goodsId, key, options} = getWantedOffer(state, requested)
  const found = offers.find(offer => isSameValue(offer.goodsId, goodsId)) ?? offers.find(({_key}) => _key === key)
  if (found) {
    const chosen = Object.fromEntries(specs.map(({name}) => [name, found[name]]))
    return {offers, shownValues, chosen, goods: found}
  }

  const [firstGrade] = getOptionValues(offers, gradeSpec, shownValues)
  const grade = options.grade ?? firstGrade
  // If none of the grades that the server wants to be shown is on sale, keep the previous offers and selection.
  if (grade === undefined) return state
  return changeOption(specs, {offers, shownValues, chosen: options}, {spec: 'grade', value: grade})
}

interface WantedOffer {
  goodsId?: Id
  key?: string | undefined
  /** Options to choose if no offer has this ID or key. */
  options: SelectionState['chosen']
}

/** Returns which of the loaded offers to select. A requested key only counts until there is a selection to keep. */
function getWantedOffer(
  {goods: previousGoods, chosen}: SelectionState,
  {goodsId, key, grade}: RequestedOffer,
): WantedOffer {
  if (goodsId !== undefined) return {goodsId, options: {}}
  if (grade) return {options: {grade}}
  // Refetched offers may have new IDs. If so, the previously chosen options lead to the same offer.
  if (previousGoods) return {goodsId: previousGoods.goodsId, options: chosen}
  return {key, options: {}}
}

/** Changes one option. Keeps the options before it, and those after it that are still available with the new value. */
function changeOption(
  specs: Spec[],
  state: SelectionState,
  {spec: changedName, value}: {spec: SpecName; value: SpecValue},
): SelectionState {
  const changedIndex = specs.findIndex(({name}) => name === changedName)
  const wantedValues = {...state.chosen, [changedName]: value}
  const chosen: SelectionState['chosen'] = {}
  let remainingOffers = state.offers
  for (const [index, spec] of specs.entries()) {
    const {name} = spec
    const wanted = wantedValues[name]
    const values = getOptionValues(remainingOffers, spec, state.shownValues)
    const isAvailable = values.some(option => isSameValue(option, wanted))
    const isLastOption = index === specs.length - 1
    if (index < changedIndex || isAvailable) {
      chosen[name] = wanted
    } else if (isLastOption) {
      // Each value now stands for a single offer, so skip the disabled ones.
      chosen[name] = values.find(option =>
        remainingOffers.some(offer => isSameValue(offer[name], option) && !offer.disabled),
      )
    } else {
      chosen[name] = values[0]
    }
    remainingOffers = remainingOffers.filter(offer => isSameValue(offer[name], chosen[name]))
  }
  return {...state, chosen, goods: remainingOffers[0]}
}
