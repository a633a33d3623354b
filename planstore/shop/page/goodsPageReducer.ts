import {isSameId} from '@app/runtime/parse/isSameId'
import {type PriceTag, toPriceTag} from '../../common/prices/toPriceTag'
import {MONTH} from '../../core/goods/durations'
import {filterGoods} from '../../core/goods/filterGoods'
import type {GoodsList} from '../../core/goods/parseGoodsList'
import {getPersonalizedContentIds} from '../../core/goods/personalizationProtocols'
import {emptySelection, type SelectionState, selectionReducer} from '../../core/goods/selection'
import {getSpecs, type SpecName, type SpecValue} from '../../core/goods/specs'
import type {BuyInfo, Goods} from '../../core/goods/types'
import {isSameGrade} from '../../core/grades/grades'
import type {Environment, Id} from '../../core/types'
import {type DisplaySettings, shopDisplayProtocols} from './displaySettings'

export interface GoodsPageState {
  environment: Environment
  /** Whether the server controls the shop's appearance. False if `DescriptiveIntroduceAndBuy` opened the shop. */
  isDirect: boolean
  /** Whether the shop was opened for a camera that records to a memory card, so the user may not want a plan. */
  hasMemoryCard: boolean
  /**
   * Offer or grade requested by the opener. Ignored once `isSettled`, that is, once current offers have loaded or the
   * user has made a choice.
   */
  requested: {goodsId?: Id | undefined; grade?: string | undefined}
  isSettled: boolean
  /**
   * Number of cameras that the plan must cover, according to the device data. If the server reports more, its number
   * applies.
   */
  cameras: number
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
  | {
      type: 'learned'
      displaySettings?: DisplaySettings | undefined
      hasMemoryCard?: boolean | undefined
      cameras?: number
    }
  /** `isFresh`: whether the offers are current, not from the cache. */
  | {type: 'loaded'; isFresh: boolean; list: GoodsList; addOnList?: GoodsList | undefined; recommendData?: unknown}
  | {type: 'chose'; spec: SpecName; value: SpecValue}
  | {type: 'choseNoPlan'}
  /** The user picked a grade in the comparison. */
  | {type: 'pickedGrade'; grade: string}
  | {type: 'ticked'; isOn: boolean}
  | {type: 'choseAddOn'; spec: SpecName; value: SpecValue}

export const getPlanSpecs = ({environment}: GoodsPageState) => getSpecs('vipStrategy', environment)
export const getAddOnSpecs = ({environment}: GoodsPageState) => getSpecs('aiInsightStrategy', environment)

export const emptyGoodsPage: Omit<GoodsPageState, 'isDirect' | 'hasMemoryCard' | 'requested'> = {
  environment: 'oversea',
  isSettled: false,
  cameras: 0,
  plan: emptySelection,
  isNoPlan: false,
  addOn: emptySelection,
}

export function goodsPageReducer(state: GoodsPageState, action: GoodsPageAction): GoodsPageState {
  switch (action.type) {
    case 'learned':
      return updateOffers({
        ...state,
        displaySettings: action.displaySettings
          ? retainNoPlanTab(state, action.displaySettings)
          : state.displaySettings,
        hasMemoryCard: action.hasMemoryCard ?? state.hasMemoryCard,
        cameras: action.cameras ?? state.cameras,
      })
    case 'loaded': {
      const {isFresh, addOnList = state.addOnList, recommendData = state.recommendData} = action
      // Keep the current offers if the response has none.
      const list = action.list.offers.length ? action.list : (state.list ?? action.list)
      return {...updateOffers({...state, list, addOnList, recommendData}), isSettled: state.isSettled || isFresh}
    }
    case 'chose':
      return {
        ...state,
        isSettled: true,
        isNoPlan: false,
        plan: selectionReducer(getPlanSpecs(state), state.plan, action),
      }
    case 'choseNoPlan':
      return {...state, isSettled: true, isNoPlan: true}
    case 'pickedGrade':
      // If there are no offers yet, the grade is applied later, as if the opener had requested it.
      return updateOffers({...state, requested: {grade: action.grade}, isSettled: false, isNoPlan: false}, true)
    case 'ticked':
      return {...state, addOnTick: action.isOn}
    case 'choseAddOn':
      return {...state, addOn: selectionReducer(getAddOnSpecs(state), state.addOn, {...action, type: 'chose'})}
  }
}

/** Keeps the "No Plan" tab if it's selected, even if the latest display settings omit it. */
const retainNoPlanTab = ({isSettled, isNoPlan}: GoodsPageState, displaySettings: DisplaySettings): DisplaySettings => ({
  ...displaySettings,
  hasNoPlanTab: displaySettings.hasNoPlanTab || (isSettled && isNoPlan),
})

/** Filters the offers by the cameras and the server's display settings, and keeps the user's choice where possible. */
function updateOffers(state: GoodsPageState, settles = false): GoodsPageState {
  const {addOnList, displaySettings, requested, isSettled} = state
  if (!state.list) return state
  const list = {...state.list, totalChannelNum: Math.max(state.list.totalChannelNum, state.cameras)}
  const offers = filterOffers(list, displaySettings)
  const wantsPlan = Boolean(requested.goodsId || requested.grade)
  const isNoPlan = isSettled
    ? state.isNoPlan
    : !wantsPlan && state.hasMemoryCard && Boolean(displaySettings?.hasNoPlanTab)
  return {
    ...state,
    list,
    isNoPlan,
    isSettled: isSettled || settles,
    plan: selectionReducer(getPlanSpecs(state), state.plan, {
      type: 'loaded',
      offers,
      shownValues: {serviceTime: displaySettings?.durations ?? []},
      requested: isSettled ? {} : getInitialChoice(offers, requested, displaySettings),
    }),
    addOn: addOnList
      ? selectionReducer(getAddOnSpecs(state), state.addOn, {type: 'loaded', offers: getMonthlyAddOns(addOnList, list)})
      : state.addOn,
  }
}

function filterOffers(list: GoodsList, {grades = [], durations = []}: Partial<DisplaySettings> = {}): Goods[] {
  const require = [
    {specName: 'grade', specValue: grades},
    {specName: 'serviceTime', specValue: durations},
  ]
  return filterGoods(list, {require: require.filter(({specValue}) => specValue.length)})
}

/** Returns the monthly offers of the add-on, as the shop sells no others. */
const getMonthlyAddOns = (addOnList: GoodsList, {totalChannelNum}: GoodsList): Goods[] =>
  filterGoods({...addOnList, totalChannelNum}, {require: [{specName: 'serviceTime', specValue: [MONTH]}]})

const preferredGrades = ['Basic', 'Plus', 'Pro', 'Entry']

function getInitialChoice(
  offers: Goods[],
  {goodsId, grade}: GoodsPageState['requested'],
  displaySettings?: DisplaySettings,
) {
  if (goodsId !== undefined && offers.some(offer => String(offer.goodsId) === String(goodsId))) return {goodsId}
  const findGrade = (wanted: string) => offers.find(offer => isSameGrade(offer.grade, wanted))?.grade
  const wanted = grade && findGrade(grade)
  if (wanted) return {grade: wanted}
  const isShown = (name: string) => !displaySettings?.grades.length || displaySettings.grades.includes(name)
  return {grade: preferredGrades.find(name => isShown(name) && findGrade(name)) ?? 'Basic'}
}

/**
 * Layout of the shop screen, named after what it adds to the banner, the grade tabs and the offers:
 * - `cameras`: the selected cameras at the top.
 * - `benefits`: a title and the plan's benefits at the top. The only layout with dark colors.
 * - `noPlanTab`: a title at the top, a "No Plan" tab, and the benefits below the tabs.
 */
export type ShopLayout = 'cameras' | 'benefits' | 'noPlanTab'

/** Returns the shop's layout, which may be undefined until the server's display settings have arrived. */
export function getLayout({isDirect, displaySettings}: GoodsPageState): ShopLayout | undefined {
  if (!isDirect) return 'cameras'
  if (!displaySettings) return undefined
  return displaySettings.hasNoPlanTab ? 'noPlanTab' : 'benefits'
}

export const getPageTitle = ({displaySettings, plan}: GoodsPageState): string =>
  displaySettings?.title || plan.goods?.rightsIntroduce?.title || ''

/** Returns the URL of the background image for the `benefits` layout. */
export const getBackgroundUrl = ({displaySettings, plan}: GoodsPageState): string =>
  displaySettings?.image || plan.goods?.rightsImgUrl?.imgUrl || ''

export const isAddOnTicked = ({addOnTick, hasMemoryCard}: GoodsPageState): boolean => addOnTick ?? hasMemoryCard

/** Builds the checkout data for buying an offer at its displayed price. */
export function toBuyInfo(goods: Goods): BuyInfo {
  const {displayPrice, strikethroughPrice, discountMoney} = goods.price
  return {
    goods,
    buyType: 'buy',
    priceInfo: {
      finalPrice: displayPrice,
      zeroOrderFlag: false,
      ...(discountMoney && strikethroughPrice && {strikethroughPrice}),
    },
  }
}

/** Builds the checkout data for the payment bar: for the add-on if "No Plan" is selected, otherwise for the plan. */
export function getBuyInfo(state: GoodsPageState): BuyInfo {
  const goods = state.isNoPlan ? state.addOn.goods : state.plan.goods
  if (!goods) return {priceInfo: {finalPrice: 0, zeroOrderFlag: false}, buyType: 'buy', disabled: true}
  if (!state.isNoPlan || isAddOnTicked(state)) return toBuyInfo(goods)
  const priceInfo = {finalPrice: 0, strikethroughPrice: goods.price.displayPrice, zeroOrderFlag: false}
  return {goods, priceInfo, buyType: 'buy', disabled: true}
}

/** Returns the current price terms of an offer, or undefined if the shop no longer offers it. */
export function getCurrentPriceTag({plan, addOn}: GoodsPageState, {goodsId}: Goods): PriceTag | undefined {
  const goods = [...plan.offers, ...addOn.offers].find(offer => isSameId(offer.goodsId, goodsId) && !offer.disabled)
  return goods && toPriceTag(goods)
}

/** Returns the analytics IDs of the server's display settings that apply to the selected offer. */
export const getDisplaySettingIds = ({displaySettings, plan: {goods}}: GoodsPageState): unknown[] =>
  displaySettings && goods ? getPersonalizedContentIds(displaySettings.display, goods, shopDisplayProtocols) : []
