import {type List, readList, toBanner, toCategory, toLikes, toProduct} from '../readCatalogue'
import {Post} from '../request'
import type {Id, Likes, ProductBanner, ProductCategory, ProductItem} from '../types'

export const homeBannerList = async (): Promise<List<ProductBanner>> =>
  readList(await Post('v1/product.index.bannerList', {}, true), toBanner)

export const homeProductCategoryList = async (): Promise<List<ProductCategory>> =>
  readList(await Post('v1/product.index.tabList', {}, true), toCategory)

/** Fetches a page of products. An empty `tabId` stands for no particular category, and `pageNo` starts at 1. */
export const homeProductList = async (request: {
  tabId: Id
  pageNo: number
  pageSize: number
}): Promise<List<ProductItem>> => readList(await Post('v1/product.index.productList', request, true), toProduct)

export const productEventInfo = async (request: {productIdList: [Id]}): Promise<List<Likes>> =>
  readList(await Post('v1/product.client.productEventInfo', request, true), toLikes)
