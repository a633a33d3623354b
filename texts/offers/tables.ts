import {serviceTables} from '../services/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The service offers' texts by locale, with those of the service kit; only the chosen language loads. */
export const offerTables = joinTables(tablesOf(languages), serviceTables)
