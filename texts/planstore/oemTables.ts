import {joinTables, type Tables, tablesOf} from '../tablesOf'
import {type Brand, withBrand} from '../withBrand'
import {brandTables} from './brand/brandTables'
import {languages} from './oem/languages'
import {planStoreTables} from './tables'

/** The plan store's texts in an edition of another maker, which words some of them its own way. */
export const oemTables = (brand: Brand): Tables =>
  joinTables(withBrand(planStoreTables, brand), tablesOf(languages), brandTables(brand))
