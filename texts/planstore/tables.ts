import {createTables, mergeTables, type Tables} from '../createTables'
import {CombineResourcesOversea} from '../payment/combineResources'
import {serviceTables} from '../services/tables'
import {languages as business} from './business/languages'
import {languages as goods} from './goods/languages'
import {languages as main} from './main/languages'

/** Texts of the plan store, the service kit and payment by locale, loaded on demand. */
export const planStoreTables: Tables = CombineResourcesOversea(
  mergeTables(createTables(main), createTables(goods, 'vasGoods'), createTables(business, 'businessUi'), serviceTables),
)
