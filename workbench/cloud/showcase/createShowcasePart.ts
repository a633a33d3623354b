import {Refusal} from '../Refusal'
import type {CloudPart, Fields} from '../types'
import {banners, blocks, categories, type Product, products} from './catalogue'

const RECOMMENDED = 14
const FEED = 45
const longText = 'Everything that it sees stays at home, for as long as you like. '.repeat(10).slice(0, 600)

const same = (one: unknown, other: unknown) => String(one) === String(other)
const hasFilm = ({videoUrl, showType}: Product) => Boolean(videoUrl.trim()) && showType !== 'picture'
const films = products.filter(hasFilm)

const pageOf = <T>(list: readonly T[], page: unknown, size: unknown) =>
  list.slice((Number(page) - 1) * Number(size), Number(page) * Number(size))

/**
 * Returns the products that follow `id`, wrapping around at the end of the list, so that the product itself comes last.
 */
const after = (list: readonly Product[], id: unknown) => {
  const place = list.findIndex(product => same(product.id, id)) + 1
  return [...list.slice(place), ...list.slice(0, place)]
}

/** Creates the showcase's part of the simulated server: the product catalog and this user's likes. */
export function createShowcasePart(): CloudPart {
  const likes = new Map(products.map(({id, enjoyNum, enjoyFlag}) => [String(id), {enjoyNum, enjoyFlag}]))

  const find = (id: unknown) => products.find(product => same(product.id, id))
  const eventInfo = ({id, shareSwitch}: Product) => ({shareSwitch, enjoySwitch: 1, ...likes.get(String(id))})
  const listed = ({shareSwitch, enjoyNum, enjoyFlag, ...product}: Product) => product
  const video = (product: Product) => ({
    ...eventInfo(product),
    // The video methods always send numeric IDs, although some IDs in the catalog are strings.
    productId: Number(product.id),
    videoUrl: product.videoUrl,
    videoMainTitle: product.mainTitle,
    videoSubTitle: product.subTitle,
  })

  /** Builds the feed of videos that follows a product's own video. */
  function feedOf(id: unknown) {
    const turn = after(films, id).map(video)
    if (same(id, 209))
      return {list: turn.slice(0, 6).map((each, at) => (at === 3 ? {...each, videoUrl: ''} : each)), total: '6'}
    const list = Array.from({length: FEED}, (_, at) => turn[at % turn.length] as (typeof turn)[number])
    const own = turn.at(-1)
    if (same(id, 202) && own) {
      list[0] = {...(list[0] as typeof own), videoSubTitle: longText}
      list[2] = own
    }
    return {list, total: FEED}
  }

  function detail({productId}: Fields) {
    const product = find(productId)
    if (!product || same(productId, 208)) throw new Refusal(10001, 'no such product')
    const {width, height, image} = product
    return {
      ...video(product),
      id: product.id,
      width,
      height,
      videoCoverImage: image,
      ...(!hasFilm(product) && {videoUrl: ''}),
      detailList: same(productId, 201) ? blocks : blocks.slice(1, 3),
    }
  }

  function like({productId, status}: Fields) {
    const now = likes.get(String(productId))
    // Simulates a server that fails to save the like for product 207.
    if (!now || same(productId, 207)) return ''
    const enjoyFlag = Number(status) === 1 ? 1 : 0
    likes.set(String(productId), {enjoyFlag, enjoyNum: now.enjoyNum + enjoyFlag - now.enjoyFlag})
    return true
  }

  return {
    methods: {
      'product.index.bannerList': () => ({list: banners}),
      'product.index.tabList': () => ({list: categories.map(({id, tabName}) => ({id, tabName}))}),
      'product.index.productList': ({tabId, pageNo, pageSize}) => {
        const category = categories.find(({id}) => same(id, tabId))
        const {products: list, total} = category ?? {products: tabId ? [] : products, total: products.length}
        // For a category without products, the response has no `list` at all.
        return {list: list && pageOf(list, pageNo, pageSize).map(listed), total}
      },
      'product.client.productEventInfo': ({productIdList}) => ({
        list: [productIdList]
          .flat()
          .flatMap(id => find(id) ?? [])
          .map(eventInfo),
      }),
      'product.client.ProductDetailGet': detail,
      'product.client.RecommendListGet': ({productId, page, pageSize}) => ({
        list: pageOf(after(products, productId).slice(0, RECOMMENDED), page, pageSize).map(listed),
        total: RECOMMENDED,
        page: String(page),
      }),
      'product.client.VideoListGet': ({productId, page, pageSize}) => {
        const {list, total} = feedOf(productId)
        return {list: pageOf(list, page, pageSize), total}
      },
      'product.client.EventRecordSave': like,
    },
  }
}
