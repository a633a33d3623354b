import {type ListPage, parseList, parseProduct, parseProductDetail} from '../parseCatalog'
import {Post} from '../request'
import type {Id, ProductDetail, ProductItem} from '../types'

export const productDetailGet = async (request: {productId: Id}): Promise<ProductDetail | undefined> =>
  parseProductDetail(await Post('v1/product.client.ProductDetailGet', request))

/** Fetches a page of recommended products. `page` starts at 1. */
export async function recommendListGet(request: {
  page: number
  pageSize: number
  productId: Id
}): Promise<ListPage<ProductItem>> {
  const response = await Post('v1/product.client.RecommendListGet', request)
  return parseList(response, parseProduct)
}

/** Likes a product, or removes the like. Resolves with whether the server has saved it. */
export const productEnjoy = async (request: {productId: Id; status: 0 | 1}): Promise<boolean> =>
  Boolean(await Post('v1/product.client.EventRecordSave', {...request, eventType: 'enjoy'}))
