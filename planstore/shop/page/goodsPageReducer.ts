import {isSameId} from '@app/runtime/parse/isSameId'
import {MONTH} from '../../core/goods/durations'
import {filterGoods} from '../../core/goods/filterGoods'
import type {GoodsList} from '../../core/goods/parseGoodsList'
import {getPersonalizedContentIds} from '../../core/goods/personalizationProtocols'
import {emptySelection, type SelectionState, selectionReducer} from '../../core/goods/selection'
import {getSpecs, type Spec, type SpecName, type SpecValue} from '../../core/goods/specs'
import type {Goods} from '../../core/goods/types'
import {isSameGrade} from '../../core/grades/grades'
import type {Id} from '../../core/types'
import {type DisplaySettings, defaultDisplaySettings, shopDisplayProtocols} from './displaySettings'

export interface GoodsPageState {
  /** Whether the shop was opened for a camera that records to a memory card, so the user may not want a plan. */
  hasMemoryCard: boolean
  /**
   * Offer or grade to preselect. Empty if the opener of the shop asks for none. Undefined once the selection is
   * settled, by the user or by current offers, because later responses must not change it.
   */
  requested: {goodsId?: Id | undefined; grade?: string | undefined} | undefined
  /**
   * Number of cameras that the plan must cover, according to the device data. If the server reports more, its number
   * applies.
   */
  cameras: number
  /** Undefined until the server's first response, if the shop depends on it and no earlier one is cached. */
  displaySettings?: DisplaySettings | undefined
  list?: GoodsList | undefined
  /** Benefits that the server recommends for each offer, unparsed. */
  recommendData?: unknown
  plan: SelectionState
  /** Whether "No Plan" is selected, which leaves only the add-on for sale. */
  isNoPlan: boolean
  addOnList?: GoodsList | undefined
  addOn: SelectionState
  /** Whether the user has ticked the add-on. While undefined, it's ticked for a camera with a memory card. */
  addOnTick?: boolean | undefined
}

export type GoodsPageAction =
  /** The server's display settings and the cameras' details have loaded. Undefined fields keep their previous value. */
  | {
      type: 'settingsLoaded'
      displaySettings?: DisplaySettings | undefined
      hasMemoryCard?: boolean | undefined
      cameras?: number
    }
  /** `isFresh`: whether the offers are current, not from the cache. */
  | {type: 'loaded'; isFresh: boolean; list: GoodsList; addOnList?: GoodsList | undefined; recommendData?: unknown}
  /** The user changed an option of the plan, such as its grade. */
  | {type: 'chose'; spec: SpecName; value: SpecValue}
  | {type: 'choseNoPlan'}
  /** The user picked a grade in the comparison. */
  | {type: 'pickedGrade'; grade: string}
  /** The user ticked or unticked the add-on. */
  | {type: 'ticked'; isOn: boolean}
  /** The user changed an option of the add-on. */
  | {type: 'choseAddOn'; spec: SpecName; value: SpecValue}

/** Returns the options of a plan, with the durations in the server's order. */
export function getPlanSpecs({displaySettings}: GoodsPageState): Spec[] {
  const specs = getSpecs('vipStrategy')
  const durations = displaySettings?.durations ?? []
  if (!durations.length) return specs
  const compare = (a: SpecValue, b: SpecValue) => durations.indexOf(Number(a)) - durations.indexOf(Number(b))
  return specs.map(spec => (spec.name === 'serviceTime' ? {...spec, compare} : spec))
}
export const addOnSpecs = getSpecs('aiInsightStrategy')

export const emptyGoodsPage: Omit<GoodsPageState, 'hasMemoryCard' | 'requested'> = {
  cameras: 0,
  plan: emptySelection,
  isNoPlan: false,
  addOn: emptySelection,
}

export function goodsPageReducer(state: GoodsPageState, action: GoodsPageAction): GoodsPageState {
  switch (action.type) {
    case 'settingsLoaded':
      return updateOffers({
        ...state,
        displaySettings: retainNoPlanTab(
          state,
          action.displaySettings ?? state.displaySettings ?? defaultDisplaySettings,
        ),
        hasMemoryCard: action.hasMemoryCard ?? state.hasMemoryCard,
        cameras: action.cameras ?? state.cameras,
      })
    case 'loaded': {
      const {isFresh, list, addOnList, recommendData} = action
      const page = updateOffers({...state, list, addOnList, recommendData})
      return isFresh ? {...page, requested: undefined} : page
    }
    case 'chose':
      return {
        ...state,
        requested: undefined,
        isNoPlan: false,
        plan: selectionReducer(getPlanSpecs(state), state.plan, action),
      }
    case 'choseNoPlan':
      return {...state, requested: undefined, isNoPlan: true}
    case 'pickedGrade': {
      const offeredGrade = state.plan.offers.find(({grade}) => isSameGrade(grade, action.grade))?.grade
      // Like a tap on the grade's tab, this keeps the user's other choices, such as auto-renewal.
      if (offeredGrade) return goodsPageReducer(state, {type: 'chose', spec: 'grade', value: offeredGrade})

      const page = updateOffers({...state, requested: {grade: action.grade}, isNoPlan: false})
      // If there are no offers yet, the grade is selected later, as if the opener had requested it.
      return page.list ? {...page, requested: undefined} : page
    }
    case 'ticked':
      return {...state, addOnTick: action.isOn}
    case 'choseAddOn':
      return {...state, addOn: selectionReducer(addOnSpecs, state.addOn, {...action, type: 'chose'})}
  }
}

/** Keeps the "No Plan" tab if the latest display settings omit it, unless it's only preselected. */
function retainNoPlanTab({requested, isNoPlan}: GoodsPageState, displaySettings: DisplaySettings): DisplaySettings {
  const isNoPlanSettled = isNoPlan && !requested
  return isNoPlanSettled ? {...displaySettings, layout: 'noPlanTab'} : displaySettings
}

/** Filters the offers by the cameras and the server's display settings, and keeps the user's choice where possible. */
function updateOffers(state: GoodsPageState): GoodsPageState {
  if (!state.list) return state
  const list = {...state.list, totalChannelNum: Math.max(state.list.totalChannelNum, state.cameras)}
  return {
    ...state,
    list,
    isNoPlan: isNoPlanSelected(state),
    plan: updatePlan(state, list),
    addOn: updateAddOn(state, list),
  }
}

/**
 * Whether "No Plan" is selected. Until the selection is settled, that's the case for a camera with a memory card,
 * unless the opener requested a plan.
 */
function isNoPlanSelected({requested, isNoPlan, hasMemoryCard, displaySettings}: GoodsPageState): boolean {
  if (!requested) return isNoPlan
  if (requested.goodsId || requested.grade) return false
  return hasMemoryCard && displaySettings?.layout === 'noPlanTab'
}

function updatePlan(state: GoodsPageState, list: GoodsList): SelectionState {
  const {requested, displaySettings} = state
  const offers = filterOffers(list, displaySettings)
  return selectionReducer(getPlanSpecs(state), state.plan, {
    type: 'loaded',
    offers,
    requested: requested && getInitialChoice(offers, requested, displaySettings),
  })
}

/** Keeps only the monthly offers of the add-on, as the shop sells no others. */
function updateAddOn(state: GoodsPageState, {totalChannelNum}: GoodsList): SelectionState {
  if (!state.addOnList) return emptySelection
  const monthlyOffers = filterGoods(
    {...state.addOnList, totalChannelNum},
    {require: [{specName: 'serviceTime', specValue: [MONTH]}]},
  )
  return selectionReducer(addOnSpecs, state.addOn, {type: 'loaded', offers: monthlyOffers})
}

function filterOffers(list: GoodsList, {grades = [], durations = []}: Partial<DisplaySettings> = {}): Goods[] {
  const require = [
    {specName: 'grade', specValue: grades},
    {specName: 'serviceTime', specValue: durations},
  ]
  return filterGoods(list, {require: require.filter(({specValue}) => specValue.length)})
}

const preferredGrades = ['Basic', 'Plus', 'Pro', 'Entry']

function getInitialChoice(
  offers: Goods[],
  {goodsId, grade}: NonNullable<GoodsPageState['requested']>,
  displaySettings?: DisplaySettings,
) {
  const requestedOffer = offers.find(offer => isSameId(offer.goodsId, goodsId))
  if (requestedOffer) return {goodsId: requestedOffer.goodsId}

  // Grades may differ in case, so return the one of the offer.
  const findOfferedGrade = (wanted: string) => offers.find(offer => isSameGrade(offer.grade, wanted))?.grade
  const requestedGrade = grade && findOfferedGrade(grade)
  if (requestedGrade) return {grade: requestedGrade}

  const isShown = (name: string) => !displaySettings?.grades.length || displaySettings.grades.includes(name)
  const preferredGrade = preferredGrades.find(name => isShown(name) && findOfferedGrade(name))
  // If there is none, "Basic" isn't on sale either. Requesting it selects the first grade that is.
  return {grade: preferredGrade ?? 'Basic'}
}

/** Whether there are offers, but none that the shop can show. */
export const isFilteredOut = (list: GoodsList | undefined, selection: SelectionState): boolean =>
  Boolean(list?.offers.length) && !selection.offers.length

export const getPageTitle = ({displaySettings, plan}: GoodsPageState): string =>
  displaySettings?.title || plan.goods?.rightsIntroduce?.title || ''

/** Returns the URL of the background image for the `benefits` layout. */
export const getBackgroundUrl = ({displaySettings, plan}: GoodsPageState): string =>
  displaySettings?.image || plan.goods?.rightsImgUrl?.imgUrl || ''

export const isAddOnTicked = ({addOnTick, hasMemoryCard}: GoodsPageState): boolean => addOnTick ?? hasMemoryCard

/** Returns the analytics IDs of the server's display settings that apply to the selected offer. */
export const getDisplaySettingIds = ({displaySettings, plan: {goods}}: GoodsPageState): unknown[] =>
  displaySettings && goods ? getPersonalizedContentIds(displaySettings.display, goods, shopDisplayProtocols) : []
