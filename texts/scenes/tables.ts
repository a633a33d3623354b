import {labelTables} from '../labels/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The scenes' texts by locale; only the chosen language loads. */
export const sceneTables = joinTables(tablesOf(languages), labelTables)
