import {type Brand, createBrandedTables} from '../createBrandedTables'
import {createTables, mergeTables, type Tables} from '../createTables'
import {createBrandTables} from './brand/createBrandTables'
import {languages} from './oem/languages'
import {planStoreTables} from './tables'

/** Returns the plan store's texts for an OEM edition, with the brand's names and some different wording. */
export const createOemTables = (brand: Brand): Tables =>
  mergeTables(createBrandedTables(planStoreTables, brand), createTables(languages), createBrandTables(brand))
