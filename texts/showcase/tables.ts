import {labelTables} from '../labels/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The showcase's texts by locale; only the chosen language loads. */
export const showcaseTables = joinTables(tablesOf(languages), labelTables)
