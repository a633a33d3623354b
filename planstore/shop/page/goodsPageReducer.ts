import {sameId} from '@app/runtime/read/sameId'
import {type PriceTag, priceTag} from '../../common/prices/priceTag'
import {displayIds} from '../../core/goods/displayProtocols'
import {MONTH} from '../../core/goods/durations'
import {filterGoods, type GoodsList} from '../../core/goods/readGoods'
import {nothingChosen, type Selection, selectionReducer} from '../../core/goods/selection'
import {type SpecName, type SpecValue, specsOf} from '../../core/goods/specs'
import type {BuyInfo, Goods} from '../../core/goods/types'
import {sameGrade} from '../../core/grades/grades'
import type {Environment, Id} from '../../core/types'
import {type DisplayWishes, protocols} from './wishes'

export interface GoodsPageState {
  environment: Environment
  /** Whether the shop was opened directly on the offers. The server then controls its appearance. */
  isDirect: boolean
  /** Whether the shop was opened for a camera that records to a memory card, so the user may not want a plan. */
  hasMemoryCard: boolean
  /**
   * Offer or grade requested by the opener. Ignored once `isSettled`, that is, after the first load or the user's first
   * choice.
   */
  want: {goodsId?: Id | undefined; grade?: string | undefined}
  isSettled: boolean
  /** Number of cameras that the plan must cover according to the device data. The server may report more. */
  cameras: number
  wishes?: DisplayWishes | undefined
  list?: GoodsList | undefined
  /** Recommendations that came with the offers, as sent by the server. */
  recommendData?: unknown
  plan: Selection
  /** Whether the user wants no plan, so that only the add-on is for sale. */
  isNoPlan: boolean
  addOnList?: GoodsList | undefined
  addOn: Selection
  /** Whether the user has ticked the add-on. While undefined, it's ticked for a camera with a memory card. */
  addOnTick?: boolean | undefined
}

export type GoodsPageAction =
  | {type: 'learned'; wishes?: DisplayWishes | undefined; hasMemoryCard?: boolean | undefined; cameras?: number}
  /** `isFresh`: whether the offers come from the server, not from the cache. */
  | {type: 'loaded'; isFresh: boolean; list: GoodsList; addOnList?: GoodsList | undefined; recommendData?: unknown}
  | {type: 'chose'; spec: SpecName; value: SpecValue}
  | {type: 'choseNoPlan'}
  /** The user picked a grade in the comparison. */
  | {type: 'pickedGrade'; grade: string}
  | {type: 'ticked'; isOn: boolean}
  | {type: 'choseAddOn'; spec: SpecName; value: SpecValue}

export const planSpecs = ({environment}: GoodsPageState) => specsOf('vipStrategy', environment)
export const addOnSpecs = ({environment}: GoodsPageState) => specsOf('aiInsightStrategy', environment)

export const emptyPage: Omit<GoodsPageState, 'isDirect' | 'hasMemoryCard' | 'want'> = {
  environment: 'oversea',
  isSettled: false,
  cameras: 0,
  plan: nothingChosen,
  isNoPlan: false,
  addOn: nothingChosen,
}

export function goodsPageReducer(state: GoodsPageState, action: GoodsPageAction): GoodsPageState {
  switch (action.type) {
    case 'learned':
      return arranged({
        ...state,
        wishes: action.wishes ? keepNoPlan(state, action.wishes) : state.wishes,
        hasMemoryCard: action.hasMemoryCard ?? state.hasMemoryCard,
        cameras: action.cameras ?? state.cameras,
      })
    case 'loaded': {
      const {isFresh, addOnList = state.addOnList, recommendData = state.recommendData} = action
      // Keep the current offers if the response has none.
      const list = action.list.offers.length ? action.list : (state.list ?? action.list)
      return {...arranged({...state, list, addOnList, recommendData}), isSettled: state.isSettled || isFresh}
    }
    case 'chose':
      return {...state, isSettled: true, isNoPlan: false, plan: selectionReducer(planSpecs(state), state.plan, action)}
    case 'choseNoPlan':
      return {...state, isSettled: true, isNoPlan: true}
    case 'pickedGrade':
      // If there are no offers yet, the grade is applied later, as if the opener had requested it.
      return arranged({...state, want: {grade: action.grade}, isSettled: false, isNoPlan: false}, true)
    case 'ticked':
      return {...state, addOnTick: action.isOn}
    case 'choseAddOn':
      return {...state, addOn: selectionReducer(addOnSpecs(state), state.addOn, {...action, type: 'chose'})}
  }
}

/** Keeps the "No Plan" tab if it's selected, even if the latest display settings omit it. */
const keepNoPlan = ({isSettled, isNoPlan}: GoodsPageState, wishes: DisplayWishes): DisplayWishes => ({
  ...wishes,
  hasNoPlanTab: wishes.hasNoPlanTab || (isSettled && isNoPlan),
})

/** Filters the offers by the cameras and the server's display settings, and keeps the user's choice where possible. */
function arranged(state: GoodsPageState, settles = false): GoodsPageState {
  const {addOnList, wishes, want, isSettled} = state
  if (!state.list) return state
  const list = {...state.list, totalChannelNum: Math.max(state.list.totalChannelNum, state.cameras)}
  const offers = offered(list, wishes)
  const wantsPlan = Boolean(want.goodsId || want.grade)
  const isNoPlan = isSettled ? state.isNoPlan : !wantsPlan && state.hasMemoryCard && Boolean(wishes?.hasNoPlanTab)
  return {
    ...state,
    list,
    isNoPlan,
    isSettled: isSettled || settles,
    plan: selectionReducer(planSpecs(state), state.plan, {
      type: 'loaded',
      offers,
      prefer: {serviceTime: wishes?.durations ?? []},
      want: isSettled ? {} : firstChoice(offers, want, wishes),
    }),
    addOn: addOnList
      ? selectionReducer(addOnSpecs(state), state.addOn, {type: 'loaded', offers: addOnsFor(addOnList, list)})
      : state.addOn,
  }
}

function offered(list: GoodsList, {grades = [], durations = []}: Partial<DisplayWishes> = {}): Goods[] {
  const require = [
    {specName: 'grade', specValue: grades},
    {specName: 'serviceTime', specValue: durations},
  ]
  return filterGoods(list, {require: require.filter(({specValue}) => specValue.length)})
}

/** Returns the monthly offers of the add-on. No others are sold, whatever durations the plans have. */
const addOnsFor = (addOnList: GoodsList, {totalChannelNum}: GoodsList): Goods[] =>
  filterGoods({...addOnList, totalChannelNum}, {require: [{specName: 'serviceTime', specValue: [MONTH]}]})

const firstGrades = ['Basic', 'Plus', 'Pro', 'Entry']

function firstChoice(offers: Goods[], {goodsId, grade}: GoodsPageState['want'], wishes?: DisplayWishes) {
  if (goodsId !== undefined && offers.some(offer => String(offer.goodsId) === String(goodsId))) return {goodsId}
  const gradeOf = (wanted: string) => offers.find(offer => sameGrade(offer.grade, wanted))?.grade
  const wanted = grade && gradeOf(grade)
  if (wanted) return {grade: wanted}
  const isWished = (name: string) => !wishes?.grades.length || wishes.grades.includes(name)
  return {grade: firstGrades.find(name => isWished(name) && gradeOf(name)) ?? 'Basic'}
}

/**
 * Returns the color scheme: dark if the shop was opened directly on the offers, unless it has a "No Plan" tab. Unknown
 * until the server's display settings have arrived.
 */
export function lookOf({isDirect, wishes}: GoodsPageState): 'unknown' | 'light' | 'dark' {
  if (!isDirect) return 'light'
  if (!wishes) return 'unknown'
  return wishes.hasNoPlanTab ? 'light' : 'dark'
}

export const titleOf = ({wishes, plan}: GoodsPageState): string =>
  wishes?.title || plan.goods?.rightsIntroduce?.title || ''

/** Returns the URL of the image behind the top of a dark screen. */
export const pictureOf = ({wishes, plan}: GoodsPageState): string =>
  wishes?.picture || plan.goods?.rightsImgUrl?.imgUrl || ''

export const isAddOnTicked = ({addOnTick, hasMemoryCard}: GoodsPageState): boolean => addOnTick ?? hasMemoryCard

/** Builds the checkout data for buying an offer at its displayed price. */
export function buyInfoFor(goods: Goods): BuyInfo {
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

/** Builds the checkout data for the payment bar, which never sells a plan to a user who wants none. */
export function buyInfoOf(state: GoodsPageState): BuyInfo {
  const goods = state.isNoPlan ? state.addOn.goods : state.plan.goods
  if (!goods) return {priceInfo: {finalPrice: 0, zeroOrderFlag: false}, buyType: 'buy', disabled: true}
  if (!state.isNoPlan || isAddOnTicked(state)) return buyInfoFor(goods)
  const priceInfo = {finalPrice: 0, strikethroughPrice: goods.price.displayPrice, zeroOrderFlag: false}
  return {goods, priceInfo, buyType: 'buy', disabled: true}
}

/** Returns the current price terms of an offer, or undefined if it's no longer on sale. */
export function tagOf({plan, addOn}: GoodsPageState, {goodsId}: Goods): PriceTag | undefined {
  const goods = [...plan.offers, ...addOn.offers].find(offer => sameId(offer.goodsId, goodsId) && !offer.disabled)
  return goods && priceTag(goods)
}

/** Returns the analytics IDs of the server's display settings that led to the selected offer. */
export const wishIdsOf = ({wishes, plan: {goods}}: GoodsPageState): unknown[] =>
  wishes && goods ? displayIds(wishes.display, goods, protocols) : []
