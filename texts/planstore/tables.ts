import {CombineResourcesOversea} from '../payment/combineResources'
import {serviceTables} from '../services/tables'
import {joinTables, type Tables, tablesOf} from '../tablesOf'
import {languages as business} from './business/languages'
import {languages as goods} from './goods/languages'
import {languages as main} from './main/languages'

/** The plan store's texts by locale, with those of the service kit and of payment; only the chosen language loads. */
export const planStoreTables: Tables = CombineResourcesOversea(
  joinTables(tablesOf(main), tablesOf(goods, 'vasGoods'), tablesOf(business, 'businessUi'), serviceTables),
)
