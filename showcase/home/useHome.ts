import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useEffect, useReducer, useRef} from 'react'
import {reportAndDelayRetry} from '../common/reportAndDelayRetry'
import {reportAndSkip} from '../common/reportAndSkip'
import {homeBannerList, homeProductCategoryList, homeProductList} from '../core/services/homeServices'
import type {Id} from '../core/types'
import {homeCache} from './homeCache'
import {homeReducer, initialHomeState} from './homeReducer'

const PAGE_SIZE = 10

const waitForNextFrame = () => new Promise(resolve => requestAnimationFrame(resolve))

/** Waits two frames until the old cards have unmounted their videos, which frees memory before the new cards appear. */
async function waitForVideosToUnmount() {
  await waitForNextFrame()
  await waitForNextFrame()
}

function fetchProducts(tabId: Id, pageNo: number) {
  const handleFailure = pageNo > 1 ? reportAndDelayRetry : reportAndSkip
  return homeProductList({tabId, pageNo, pageSize: PAGE_SIZE}).catch(handleFailure)
}

/** Manages the home screen's content: first the cached lists, then the server's. */
export function useHome(onLoaded: (from: 'cache' | 'network') => void) {
  const [home, send] = useReducer(homeReducer, initialHomeState)
  const {categories, products, tab, page, more, busy, loadId, serverLists} = home
  /** ID of the latest load. A ref, because two tabs may be tapped before the next render. */
  const lastLoadId = useRef(initialHomeState.loadId)

  /** Requests the banners, the categories and the products of the first category, one after the other. */
  async function load(loadId: number, knownCategories = categories) {
    const banners = await homeBannerList().catch(reportAndSkip)
    const newCategories = await homeProductCategoryList().catch(reportAndSkip)
    const [firstCategory] = newCategories?.list ?? knownCategories
    const products = await fetchProducts(firstCategory?.id ?? '', 1)
    send({type: 'loaded', loadId, banners, categories: newCategories, products})
    onLoaded('network')
  }
  useOnMount(async () => {
    const lists = await homeCache.read().catch(reportAndSkip)
    if (lists) {
      send({type: 'cacheRead', lists})
      onLoaded('cache')
    }
    await load(initialHomeState.loadId, lists?.categories)
  })

  useEffect(() => {
    if (serverLists) homeCache.save(serverLists).catch(reportError)
  }, [serverLists])

  return {
    ...home,
    // Only one page of a long cached list is shown, because the first response is about to replace it.
    products: busy === 'opening' ? products.slice(0, PAGE_SIZE) : products,
    async refresh() {
      if (busy === 'refreshing') return
      const loadId = ++lastLoadId.current
      send({type: 'refreshStarted', loadId})
      await waitForVideosToUnmount()
      await load(loadId)
    },
    /** Shows the products of a category. */
    async choose(index: number) {
      const category = categories[index]
      if (!category) return
      const loadId = ++lastLoadId.current
      send({type: 'tabChosen', loadId, index})
      await waitForVideosToUnmount()
      const response = await fetchProducts(category.id, 1)
      send({type: 'products', loadId, page: 1, response})
    },
    async loadMore() {
      if (!more || busy) return
      const nextPage = page + 1
      send({type: 'pageRequested', page: nextPage})
      const response = await fetchProducts(categories[tab]?.id ?? '', nextPage)
      send({type: 'products', loadId, page: nextPage, response})
    },
  }
}
