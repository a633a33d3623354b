import {type ListPage, parseList, parseVideo} from '../parseCatalog'
import {Post} from '../request'
import type {Id, ProductVideo} from '../types'

/** Fetches a page of the videos that the feed shows for a product. `page` starts at 1. */
export const videoListGet = async (request: {
  page: number
  pageSize: number
  productId: Id
}): Promise<ListPage<ProductVideo>> =>
  parseList(await Post('v1/product.client.VideoListGet', request, true), parseVideo)
