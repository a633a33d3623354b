import {labelTables} from '../labels/tables'
import {joinTables, tablesOf} from '../tablesOf'
import {languages} from './languages'

/** The agent's texts by locale; only the chosen language loads. */
export const agentTables = joinTables(tablesOf(languages), labelTables)
