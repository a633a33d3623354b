import {type ListPage, parseBanner, parseCategory, parseLikes, parseList, parseProduct} from '../parseCatalog'
import {Post} from '../request'
import type {Id, Likes, ProductBanner, ProductCategory, ProductItem} from '../types'

export const homeBannerList = async (): Promise<ListPage<ProductBanner>> =>
  parseList(await Post('v1/product.index.bannerList'), parseBanner)

export const homeProductCategoryList = async (): Promise<ListPage<ProductCategory>> =>
  parseList(await Post('v1/product.index.tabList'), parseCategory)

/**
 * Fetches a page of products. `tabId` is the category's ID, or empty if there are no categories. `pageNo` starts at 1.
 */
export async function homeProductList(request: {
  tabId: Id
  pageNo: number
  pageSize: number
}): Promise<ListPage<ProductItem>> {
  const response = await Post('v1/product.index.productList', request)
  return parseList(response, parseProduct)
}

export const productEventInfo = async (request: {productIdList: [Id]}): Promise<ListPage<Likes>> =>
  parseList(await Post('v1/product.client.productEventInfo', request), parseLikes)
