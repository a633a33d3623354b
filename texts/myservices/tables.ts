import {serviceTables} from '../services/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The texts of "my services" by locale, with those of the service kit; only the chosen language loads. */
export const myServiceTables = joinTables(tablesOf(languages), serviceTables)
