import {createTables, mergeTables} from '../createTables'
import {labelTables} from '../labels/tables'
import {languages} from './languages'

/** Texts of the AI agent by locale, loaded on demand. */
export const agentTables = mergeTables(createTables(languages), labelTables)
