import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {
  DetailBlock,
  Id,
  Likes,
  ProductBanner,
  ProductCategory,
  ProductDetail,
  ProductItem,
  ProductVideo,
  Sized,
} from './types'

/** Record from the server. Any field may be missing or have an unexpected type. */
export type RawRecord = Record<string, unknown>

/** One page of a list, with the total number of entries on all pages. */
export interface ListPage<T> {
  list: T[]
  total: number
}

const parseText = (value: unknown): string => parseString(value).trim()
function parseId(value: unknown): Id | undefined {
  if (typeof value === 'number') return value
  return parseText(value) || undefined
}
const parsePixels = (value: unknown) => (typeof value === 'number' && value > 0 ? value : undefined)
const parseSize = ({width, height}: RawRecord): Sized => ({width: parsePixels(width), height: parsePixels(height)})

// Parsed records keep the server's field names, so that the same functions can parse the cached home screen.

export const parseLikes = ({shareSwitch, enjoySwitch, enjoyNum, enjoyFlag}: RawRecord): Likes => ({
  shareSwitch: parseNumber(shareSwitch),
  enjoySwitch: parseNumber(enjoySwitch),
  enjoyNum: parseNumber(enjoyNum),
  enjoyFlag: parseNumber(enjoyFlag),
})

export const parseProduct = (raw: RawRecord): ProductItem => ({
  ...parseSize(raw),
  id: parseId(raw.id) ?? parseId(raw.productId) ?? '',
  showType: parseText(raw.showType),
  videoUrl: parseText(raw.videoUrl),
  image: parseText(raw.image),
  mainTitle: parseText(raw.mainTitle),
  subTitle: parseText(raw.subTitle),
  detailSwitch: parseNumber(raw.detailSwitch) ?? 1,
})

export const parseBanner = (raw: RawRecord): ProductBanner => {
  const productId = parseId(raw.productId) ?? ''
  return {
    ...parseProduct(raw),
    // Replaces the banner's own ID, because a tap on the banner opens the product.
    id: productId,
    productId,
    buttonText: parseText(raw.buttonText),
    buttonColor: parseText(raw.buttonColor),
    productMainTitle: parseText(raw.productMainTitle),
    productSubTitle: parseText(raw.productSubTitle),
  }
}

export const parseCategory = ({id, tabName}: RawRecord): ProductCategory => ({
  id: parseId(id) ?? '',
  tabName: parseText(tabName),
})

export const parseVideo = (raw: RawRecord): ProductVideo => ({
  ...parseLikes(raw),
  productId: parseId(raw.productId),
  videoUrl: parseText(raw.videoUrl),
  videoMainTitle: parseText(raw.videoMainTitle),
  videoSubTitle: parseText(raw.videoSubTitle),
})

const parseBlock = (raw: RawRecord): DetailBlock => ({
  type: parseText(raw.type),
  mainTitle: parseText(raw.mainTitle),
  subTitle: parseText(raw.subTitle),
  content: parseText(raw.content),
  pic: parseText(raw.pic),
  style: parseText(raw.style),
})

/** Parses a product's details. Returns undefined if the response is not an object. */
export function parseProductDetail(response: unknown): ProductDetail | undefined {
  const raw = toRecord(response)
  if (!raw) return undefined
  const blocks = Array.isArray(raw.detailList) ? raw.detailList.map(toRecord) : []
  return {
    ...parseVideo(raw),
    ...parseSize(raw),
    id: parseId(raw.id),
    videoCoverImage: parseText(raw.videoCoverImage),
    // Not parsed, because only `false` has a meaning.
    recommendSwitch: raw.recommendSwitch,
    detailList: blocks.map(block => (block ? parseBlock(block) : null)),
  }
}

export function parseList<T>(response: unknown, parseItem: (raw: RawRecord) => T): ListPage<T> {
  const {list, total} = toRecord(response) ?? {}
  return {list: toRecords<RawRecord>(list).map(parseItem), total: parseNumber(total) ?? 0}
}
