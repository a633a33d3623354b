import {type List, readList, toVideo} from '../readCatalogue'
import {Post} from '../request'
import type {Id, ProductVideo} from '../types'

/** Fetches a page of the feed for a product. `page` starts at 1. */
export const videoListGet = async (request: {
  page: number
  pageSize: number
  productId: Id
}): Promise<List<ProductVideo>> => readList(await Post('v1/product.client.VideoListGet', request, true), toVideo)
