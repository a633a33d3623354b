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
  /** The page shows the offers alone, dressed as the server wishes. */
  isDirect: boolean
  /** The camera that the page was opened for records on a card: its user may want no plan. */
  hasMemoryCard: boolean
  /** What the opener wants chosen. It counts until the first load has ended or the user has chosen. */
  want: {goodsId?: Id | undefined; grade?: string | undefined}
  isSettled: boolean
  /** Places that the chosen cameras take, as far as their records tell; the server may know of more. */
  cameras: number
  wishes?: DisplayWishes | undefined
  list?: GoodsList | undefined
  /** What the server recommends of them. */
  recommendData?: unknown
  plan: Selection
  /** The user wants no plan: only the add-on is for sale. */
  isNoPlan: boolean
  addOnList?: GoodsList | undefined
  addOn: Selection
  /** The user's own choice; without one the add-on is ticked for a camera with a card. */
  addOnTick?: boolean | undefined
}

export type GoodsPageAction =
  | {type: 'learned'; wishes?: DisplayWishes | undefined; hasMemoryCard?: boolean | undefined; cameras?: number}
  /** `isFresh`: by the server, not from the last visit. */
  | {type: 'loaded'; isFresh: boolean; list: GoodsList; addOnList?: GoodsList | undefined; recommendData?: unknown}
  | {type: 'chose'; spec: SpecName; value: SpecValue}
  | {type: 'choseNoPlan'}
  /** In the comparison of the grades. */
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
      // An empty answer takes nothing away.
      const list = action.list.offers.length ? action.list : (state.list ?? action.list)
      return {...arranged({...state, list, addOnList, recommendData}), isSettled: state.isSettled || isFresh}
    }
    case 'chose':
      return {...state, isSettled: true, isNoPlan: false, plan: selectionReducer(planSpecs(state), state.plan, action)}
    case 'choseNoPlan':
      return {...state, isSettled: true, isNoPlan: true}
    case 'pickedGrade':
      // Before there are offers it counts as the opener's wish.
      return arranged({...state, want: {grade: action.grade}, isSettled: false, isNoPlan: false}, true)
    case 'ticked':
      return {...state, addOnTick: action.isOn}
    case 'choseAddOn':
      return {...state, addOn: selectionReducer(addOnSpecs(state), state.addOn, {...action, type: 'chose'})}
  }
}

/** Whoever has chosen to want no plan keeps that tab. */
const keepNoPlan = ({isSettled, isNoPlan}: GoodsPageState, wishes: DisplayWishes): DisplayWishes => ({
  ...wishes,
  hasNoPlanTab: wishes.hasNoPlanTab || (isSettled && isNoPlan),
})

/** Offers what the cameras and the server's wishes allow, and keeps what the user has chosen of it. */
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

/** The add-on is sold by the month alone, whatever durations the plans have. */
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

/** A page of offers alone is dark, unless it begins with "No Plan". Until the server's wishes are known it has no look. */
export function lookOf({isDirect, wishes}: GoodsPageState): 'unknown' | 'light' | 'dark' {
  if (!isDirect) return 'light'
  if (!wishes) return 'unknown'
  return wishes.hasNoPlanTab ? 'light' : 'dark'
}

export const titleOf = ({wishes, plan}: GoodsPageState): string =>
  wishes?.title || plan.goods?.rightsIntroduce?.title || ''

/** Behind the top of a dark page. */
export const pictureOf = ({wishes, plan}: GoodsPageState): string =>
  wishes?.picture || plan.goods?.rightsImgUrl?.imgUrl || ''

export const isAddOnTicked = ({addOnTick, hasMemoryCard}: GoodsPageState): boolean => addOnTick ?? hasMemoryCard

/** One offer for sale at its price. */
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

/** What the bar sells. Whoever wants no plan is never sold one. */
export function buyInfoOf(state: GoodsPageState): BuyInfo {
  const goods = state.isNoPlan ? state.addOn.goods : state.plan.goods
  if (!goods) return {priceInfo: {finalPrice: 0, zeroOrderFlag: false}, buyType: 'buy', disabled: true}
  if (!state.isNoPlan || isAddOnTicked(state)) return buyInfoFor(goods)
  const priceInfo = {finalPrice: 0, strikethroughPrice: goods.price.displayPrice, zeroOrderFlag: false}
  return {goods, priceInfo, buyType: 'buy', disabled: true}
}

/** On what terms the page sells an offer by now; nothing for one that it no longer sells. */
export function tagOf({plan, addOn}: GoodsPageState, {goodsId}: Goods): PriceTag | undefined {
  const goods = [...plan.offers, ...addOn.offers].find(offer => sameId(offer.goodsId, goodsId) && !offer.disabled)
  return goods && priceTag(goods)
}

/** What led to the offer that is sold: the server's wishes, by the ids under which analytics knows them. */
export const wishIdsOf = ({wishes, plan: {goods}}: GoodsPageState): unknown[] =>
  wishes && goods ? displayIds(wishes.display, goods, protocols) : []
