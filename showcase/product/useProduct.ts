import {useReducer} from 'react'
import {nothing} from '../common/nothing'
import {productDetailGet, productEnjoy, recommendListGet} from '../core/services/productServices'
import type {Id, Likes} from '../core/types'
import {isBlank, noProduct, productReducer} from './productReducer'

const PAGE_SIZE = 10

/** A product with what goes with it: who likes it, and what else might please. */
export function useProduct(productId: Id) {
  const [state, send] = useReducer(productReducer, noProduct)

  const askProducts = async (turn: number, page: number) => {
    const answer = await recommendListGet({page, pageSize: PAGE_SIZE, productId}).catch(nothing)
    send({type: 'products', turn, page, products: answer?.list, total: answer?.total ?? 0})
  }
  const load = async (busy: 'opening' | 'refreshing') => {
    const turn = state.turn + 1
    send({type: 'load', busy})
    const asked = state.likes
    const detail = productDetailGet({productId})
      .catch(nothing)
      .then(detail => send({type: 'detail', turn, detail, asked}))
    await Promise.all([detail, askProducts(turn, 1)])
    send({type: 'settled', turn})
  }

  const isThere = state.detail !== undefined && !isBlank(state)
  return {
    ...state,
    /** There is none, it could not be had, or nothing of it can be shown. */
    isMissing: !isThere && !state.busy && (state.turn > 0 || productId === ''),
    /** Loads what is missing: nothing, once the product is there or on its way. */
    open() {
      if (productId !== '' && !isThere && !state.busy) void load('opening')
    },
    refresh() {
      if (!state.busy) void load('refreshing')
    },
    loadMore() {
      if (!state.more || state.loadingMore || state.busy) return
      send({type: 'askedMore'})
      void askProducts(state.turn, state.page + 1)
    },
    async like() {
      if (state.likes.enjoySwitch !== 1) return
      const status = state.likes.enjoyFlag === 1 ? 0 : 1
      if (await productEnjoy({productId, status}).catch(nothing)) send({type: 'liked', status})
    },
    takeLikes: (likes: Pick<Likes, 'enjoyFlag' | 'enjoyNum'>) => send({type: 'likes', likes}),
  }
}
