import {hasMore} from '../common/hasMore'
import {withLike} from '../common/withLike'
import type {Likes, ProductDetail, ProductItem} from '../core/types'

export interface ProductPage {
  /** Number of the newest load. Answers to older ones count no more. */
  turn: number
  /** `opening` covers the page; a refresh leaves it as it is. */
  busy?: 'opening' | 'refreshing' | undefined
  detail?: ProductDetail | undefined
  /** The product's, as the user has changed them since. */
  likes: Likes
  recommended: ProductItem[]
  page: number
  more: boolean
  loadingMore: boolean
}

export type ProductEvent =
  | {type: 'load'; busy: 'opening' | 'refreshing'}
  /** `asked`: the likes when the detail was asked for. */
  | {type: 'detail'; turn: number; detail: ProductDetail | undefined; asked: Likes}
  | {type: 'settled'; turn: number}
  | {type: 'askedMore'}
  /** Without its list an answer counts as a failed one. */
  | {type: 'products'; turn: number; page: number; products: ProductItem[] | undefined; total: number}
  | {type: 'liked'; status: 0 | 1}
  /** Changed on another screen. */
  | {type: 'likes'; likes: Pick<Likes, 'enjoyFlag' | 'enjoyNum'>}

export const noProduct: ProductPage = {turn: 0, likes: {}, recommended: [], page: 1, more: true, loadingMore: false}

/** There is neither a film nor a block, and nothing is recommended: the page would be empty. */
export const isBlank = ({detail, recommended}: ProductPage): boolean =>
  !detail?.videoUrl &&
  !detail?.detailList.some(Boolean) &&
  (recommended.length === 0 || detail?.recommendSwitch === false)

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

export function productReducer(state: ProductPage, event: ProductEvent): ProductPage {
  if ('turn' in event && event.turn !== state.turn) return state
  switch (event.type) {
    case 'load':
      return {...state, turn: state.turn + 1, busy: event.busy, loadingMore: false}
    case 'detail': {
      const {detail, asked} = event
      if (!detail || isSame(detail, state.detail)) return state
      const {shareSwitch, enjoySwitch, enjoyNum, enjoyFlag} = detail
      const isOlder = state.detail !== undefined && state.likes !== asked
      return {...state, detail, likes: isOlder ? state.likes : {shareSwitch, enjoySwitch, enjoyNum, enjoyFlag}}
    }
    case 'settled':
      return {...state, busy: undefined}
    case 'askedMore':
      return {...state, loadingMore: true}
    case 'products': {
      const {page, products, total} = event
      // The page was asked for twice.
      if (page > 1 && page !== state.page + 1) return state
      if (!products) return {...state, more: false, loadingMore: false}
      const recommended = page === 1 ? products : [...state.recommended, ...products]
      return {
        ...state,
        recommended: isSame(recommended, state.recommended) ? state.recommended : recommended,
        page,
        more: hasMore(products.length, recommended.length, total),
        loadingMore: false,
      }
    }
    case 'liked':
      return {...state, likes: withLike(state.likes, event.status)}
    case 'likes': {
      const {enjoyFlag = state.likes.enjoyFlag, enjoyNum = state.likes.enjoyNum} = event.likes
      const isNews = enjoyFlag !== state.likes.enjoyFlag || enjoyNum !== state.likes.enjoyNum
      return isNews ? {...state, likes: {...state.likes, enjoyFlag, enjoyNum}} : state
    }
  }
}
