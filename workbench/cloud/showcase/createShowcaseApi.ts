import {ApiError} from '../ApiError'
import {isSameId, toList} from '../household/lookup'
import type {CloudApi, Fields} from '../types'
import {banners, categories, detailBlocks, type Product, products, specialProductIds} from './catalog'

const RECOMMENDED_COUNT = 14
const FEED_LENGTH = 45
const longText = 'Your recordings stay at home, for as long as you want to keep them. '.repeat(10).slice(0, 600)

const hasVideo = ({videoUrl, showType}: Product) => Boolean(videoUrl.trim()) && showType !== 'picture'
const videoProducts = products.filter(hasVideo)

const getPage = <T>(list: readonly T[], page: unknown, size: unknown) =>
  list.slice((Number(page) - 1) * Number(size), Number(page) * Number(size))

/**
 * Returns the products after the one with this ID, wrapping around at the end of the list, so that the product itself
 * comes last.
 */
const getProductsAfter = (list: readonly Product[], id: unknown) => {
  const index = list.findIndex(product => isSameId(product.id, id)) + 1
  return [...list.slice(index), ...list.slice(0, index)]
}

/** Creates the simulated server's methods for the showcase, with one user's likes. */
export function createShowcaseApi(): CloudApi {
  const likes = new Map(products.map(({id, enjoyNum, enjoyFlag}) => [String(id), {enjoyNum, enjoyFlag}]))

  const find = (id: unknown) => products.find(product => isSameId(product.id, id))
  const getEventInfo = ({id, shareSwitch}: Product) => ({shareSwitch, enjoySwitch: 1, ...likes.get(String(id))})
  const toListItem = ({shareSwitch, enjoyNum, enjoyFlag, ...product}: Product) => product
  const toVideo = (product: Product) => ({
    ...getEventInfo(product),
    // Convert IDs that are strings in the catalog, because responses with videos always contain numbers.
    productId: Number(product.id),
    videoUrl: product.videoUrl,
    videoMainTitle: product.mainTitle,
    videoSubTitle: product.subTitle,
  })

  /**
   * Returns the category with this ID. Without an ID, all products are in one category. An unknown category is empty,
   * but its total still counts all products.
   */
  function getCategory(id: unknown): {products?: readonly Product[]; total?: number | string} {
    if (!id) return {products, total: products.length}
    return categories.find(each => isSameId(each.id, id)) ?? {products: [], total: products.length}
  }

  /** Returns the videos that play after a product's own video. */
  function getFeed(id: unknown) {
    const followingVideos = getProductsAfter(videoProducts, id).map(toVideo)
    if (isSameId(id, specialProductIds.withShortFeed)) {
      const shortList = followingVideos.slice(0, 6)
      return {list: shortList.map((video, at) => (at === 3 ? {...video, videoUrl: ''} : video)), total: '6'}
    }
    const repetitions = Math.ceil(FEED_LENGTH / followingVideos.length)
    const list = Array.from({length: repetitions}, () => followingVideos)
      .flat()
      .slice(0, FEED_LENGTH)
    const [firstVideo] = list
    const ownVideo = followingVideos.at(-1)
    if (isSameId(id, specialProductIds.withUnusualFeed) && firstVideo && ownVideo) {
      list[0] = {...firstVideo, videoSubTitle: longText}
      // Repeat the product's own video early, as it otherwise comes last.
      list[2] = ownVideo
    }
    return {list, total: FEED_LENGTH}
  }

  function getDetail({productId}: Fields) {
    const product = find(productId)
    if (!product || isSameId(productId, specialProductIds.withoutDetails)) throw new ApiError(10001, 'unknown product')
    const {width, height, image} = product
    return {
      ...toVideo(product),
      id: product.id,
      width,
      height,
      videoCoverImage: image,
      ...(!hasVideo(product) && {videoUrl: ''}),
      detailList: isSameId(productId, specialProductIds.withAllBlocks) ? detailBlocks : detailBlocks.slice(1, 3),
    }
  }

  /** Saves whether the user likes a product. An empty string means that this failed. */
  function like({productId, status}: Fields) {
    const current = likes.get(String(productId))
    if (!current || isSameId(productId, specialProductIds.withoutLikes)) return ''
    const enjoyFlag = Number(status) === 1 ? 1 : 0
    likes.set(String(productId), {enjoyFlag, enjoyNum: current.enjoyNum + enjoyFlag - current.enjoyFlag})
    return true
  }

  return {
    methods: {
      'product.index.bannerList': () => ({list: banners}),
      'product.index.tabList': () => ({list: categories.map(({id, tabName}) => ({id, tabName}))}),
      'product.index.productList': ({tabId, pageNo, pageSize}) => {
        const {products: list, total} = getCategory(tabId)
        // For a category without products, the response has no `list` at all.
        return {list: list && getPage(list, pageNo, pageSize).map(toListItem), total}
      },
      'product.client.productEventInfo': ({productIdList}) => ({
        list: toList(productIdList)
          .map(find)
          .filter(product => product !== undefined)
          .map(getEventInfo),
      }),
      'product.client.ProductDetailGet': getDetail,
      'product.client.RecommendListGet': ({productId, page, pageSize}) => ({
        list: getPage(getProductsAfter(products, productId).slice(0, RECOMMENDED_COUNT), page, pageSize).map(
          toListItem,
        ),
        total: RECOMMENDED_COUNT,
        page: String(page),
      }),
      'product.client.VideoListGet': ({productId, page, pageSize}) => {
        const {list, total} = getFeed(productId)
        return {list: getPage(list, page, pageSize), total}
      },
      'product.client.EventRecordSave': like,
    },
  }
}
