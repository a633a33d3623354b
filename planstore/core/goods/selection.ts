import type {Id} from '../types'
import type {Spec, SpecName, SpecValue} from './specs'
import type {Goods} from './types'

/** Offers on sale, and the selected one. */
export interface SelectionState {
  /** One offer per `_key`. */
  offers: Goods[]
  goods?: Goods | undefined
  /** Options that the user wants. `goods` has others where its grade isn't sold with them. */
  wanted?: WantedOffer | undefined
}

/** Offer to select, by its ID or its grade. */
interface RequestedOffer {
  goodsId?: Id
  grade?: string
}

export type SelectionAction =
  | {
      type: 'loaded'
      offers: Goods[]
      /** If undefined, the current selection is kept where possible. */
      requested?: RequestedOffer | undefined
      /** `_key` of the offer to select if none is selected or requested yet. */
      initialKey?: string | undefined
    }
  | {type: 'chose'; spec: SpecName; value: SpecValue}

export const emptySelection: SelectionState = {offers: []}

/** Returns the available values of an option, given the options selected before it. */
export function choices(specs: Spec[], {offers, goods}: SelectionState, name: SpecName): SpecValue[] {
  const specIndex = specs.findIndex(spec => spec.name === name)
  const spec = specs[specIndex]
  if (!spec) return []
  const previousSpecs = specs.slice(0, specIndex)
  const matchingOffers = offers.filter(offer => previousSpecs.every(({name}) => offer[name] === goods?.[name]))
  return getOptionValues(matchingOffers, spec)
}

/** Returns the offers that differ from the selected one only in their duration. */
export function getDurationVariants(selection: SelectionState, specs: Spec[]): Goods[] {
  const {offers, goods} = selection
  const otherSpecs = specs.filter(({name}) => name !== 'serviceTime')
  const variants = offers.filter(offer => otherSpecs.every(({name}) => offer[name] === goods?.[name]))
  return choices(specs, selection, 'serviceTime')
    .map(duration => variants.find(({serviceTime}) => serviceTime === duration))
    .filter(variant => variant !== undefined)
}

/** Returns the values of an option that the offers have, in the order in which they are shown. */
const getOptionValues = (offers: Goods[], {name, compare}: Spec): SpecValue[] =>
  [...new Set(offers.map(offer => offer[name]))].sort(compare)

export function selectionReducer(specs: Spec[], state: SelectionState, action: SelectionAction): SelectionState {
  if (action.type === 'chose') {
    // Keep the last duration rather than an earlier one, because a return to a yearly plan would cost much more at once.
    const serviceTime = state.goods?.serviceTime
    const wanted = {...(state.wanted ?? state.goods), serviceTime, [action.spec]: action.value}
    return {...state, goods: findClosestOffer(specs, state.offers, wanted), wanted}
  }
  // Plan families without options aren't sold.
  if (!specs.length) return emptySelection

  const {offers, requested, initialKey} = action
  const wanted = getWantedOffer(state.goods ?? {_key: initialKey}, requested)
  const goods =
    offers.find(({goodsId}) => isSameValue(goodsId, wanted.goodsId)) ??
    offers.find(({_key}) => _key === wanted._key) ??
    findClosestOffer(specs, offers, wanted)
  // Forget the wanted options if they now lead to another offer. Otherwise, the next tap would switch to that one.
  const isClosest = findClosestOffer(specs, offers, state.wanted ?? {}) === goods
  return {offers, goods, wanted: isClosest ? state.wanted : undefined}
}

/** Whether two values are the same, even if one of them is a string and the other a number. */
const isSameValue = (a: unknown, b: unknown) => a !== undefined && String(a) === String(b)

/** Values that the offer to select should have. */
interface WantedOffer extends Partial<Record<SpecName, SpecValue>> {
  goodsId?: Id
  _key?: string | undefined
}

/** Returns which of the loaded offers to select: the requested one, or else the current one. */
function getWantedOffer(current: WantedOffer, {goodsId, grade}: RequestedOffer = {}): WantedOffer {
  if (goodsId !== undefined) return {goodsId}
  if (grade) return {grade}
  // Refetched offers may have new IDs. If so, the key and the options of the selected offer lead to the same one.
  return current
}

/** Returns the offer with the wanted options. Replaces each value that isn't available with the first one that is. */
function findClosestOffer(specs: Spec[], offers: Goods[], wanted: WantedOffer): Goods | undefined {
  let remainingOffers = offers
  for (const spec of specs) {
    const {name} = spec
    const matchingOffers = remainingOffers.filter(offer => isSameValue(offer[name], wanted[name]))
    if (matchingOffers.length) {
      remainingOffers = matchingOffers
      continue
    }
    // Each value of the last option stands for a single offer, so skip the disabled ones.
    const isLastOption = spec === specs.at(-1)
    const selectableOffers = isLastOption ? remainingOffers.filter(({disabled}) => !disabled) : remainingOffers
    const [firstValue] = getOptionValues(selectableOffers, spec)
    remainingOffers = selectableOffers.filter(offer => offer[name] === firstValue)
  }
  return remainingOffers[0]
}
