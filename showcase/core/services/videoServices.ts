import {type ListPage, parseList, parseVideo} from '../parseCatalog'
import {Post} from '../request'
import type {Id, ProductVideo} from '../types'

/** Fetches a page of the videos that the feed shows for a product. `page` starts at 1. */
export async function videoListGet(request: {
  page: number
  pageSize: number
  productId: Id
}): Promise<ListPage<ProductVideo>> {
  const response = await Post('v1/product.client.VideoListGet', request)
  return parseList(response, parseVideo)
}
