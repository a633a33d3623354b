import {labelTables} from '../labels/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The texts that the service kit shows by itself, by locale; only the chosen language loads. */
export const serviceTables = joinTables(tablesOf(languages, 'services'), labelTables)
