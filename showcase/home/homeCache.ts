import {readList, toBanner, toCategory, toProduct} from '../core/readCatalogue'
import {storage} from '../core/storage'
import type {HomeLists} from './homeReducer'

const KEY = 'orvel_product_home_data'

/** What home showed last, for its next start. Of any age. */
export const homeCache = {
  save: ({banners, categories, products}: HomeLists): Promise<void> =>
    storage.save(KEY, {bannerList: banners, categoryList: categories, productList: products, timestamp: Date.now()}),

  /** Nothing, when there is nothing to show. */
  async read(): Promise<HomeLists | undefined> {
    const {bannerList, categoryList, productList} = Object(await storage.get(KEY))
    const banners = readList({list: bannerList}, toBanner).list
    const categories = readList({list: categoryList}, toCategory).list
    const products = readList({list: productList}, toProduct).list
    if (![banners, categories, products].some(list => list?.length)) return undefined
    return {banners: banners ?? [], categories: categories ?? [], products: products ?? []}
  },
}
