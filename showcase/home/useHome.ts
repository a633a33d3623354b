import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useReducer, useRef} from 'react'
import {nothing} from '../common/nothing'
import {nothingYet} from '../common/nothingYet'
import {homeBannerList, homeProductCategoryList, homeProductList} from '../core/services/homeServices'
import type {Id} from '../core/types'
import {homeCache} from './homeCache'
import {emptyHome, homeReducer} from './homeReducer'

const PAGE_SIZE = 10

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve))

/** Waits two frames, until the videos of the old cards are unmounted. Only then may the new list appear. */
async function filmsAreGone() {
  await nextFrame()
  await nextFrame()
}

const askProducts = (tabId: Id, pageNo: number) =>
  homeProductList({tabId, pageNo, pageSize: PAGE_SIZE}).catch(pageNo > 1 ? nothingYet : nothing)

/** Manages the home screen's content: first the cached lists, then the server's. */
export function useHome(onLoaded: (from: 'cache' | 'network') => void) {
  const [home, send] = useReducer(homeReducer, emptyHome)
  const {categories, products, tab, page, more, busy, turn, sent} = home
  /** A ref, because two tabs may be tapped before the next render. */
  const turns = useRef(0)

  async function load(turn: number, known = categories) {
    const {list: banners} = (await homeBannerList().catch(nothing)) ?? {}
    const {list: categories} = (await homeProductCategoryList().catch(nothing)) ?? {}
    const answer = await askProducts((categories ?? known)[0]?.id ?? '', 1)
    send({type: 'loaded', turn, banners, categories, products: answer?.list, total: answer?.total ?? 0})
    onLoaded('network')
  }
  const open = useEffectEvent(async () => {
    const lists = await homeCache.read().catch(nothing)
    if (lists) {
      send({type: 'cached', lists})
      onLoaded('cache')
    }
    await load(0, lists?.categories)
  })
  useEffect(() => void open(), [])

  useEffect(() => {
    if (sent) homeCache.save(sent).catch(reportError)
  }, [sent])

  return {
    ...home,
    // A long cached list is cut to one page, because the first response is about to replace it.
    products: busy === 'opening' ? products.slice(0, PAGE_SIZE) : products,
    async refresh() {
      if (busy === 'refreshing') return
      const turn = ++turns.current
      send({type: 'refreshing', turn})
      await filmsAreGone()
      await load(turn)
    },
    /** Shows the products of another category. */
    async choose(index: number) {
      const category = categories[index]
      if (!category || (index === tab && products.length > 0)) return
      const turn = ++turns.current
      send({type: 'tab', turn, index})
      await filmsAreGone()
      const answer = await askProducts(category.id, 1)
      send({type: 'products', turn, page: 1, products: answer?.list, total: answer?.total ?? 0})
    },
    async loadMore() {
      if (!more || busy) return
      const next = page + 1
      send({type: 'askedMore', page: next})
      const answer = await askProducts(categories[tab]?.id ?? '', next)
      send({type: 'products', turn, page: next, products: answer?.list, total: answer?.total ?? 0})
    },
  }
}
