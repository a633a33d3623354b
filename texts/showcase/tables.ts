import {createTables, mergeTables} from '../createTables'
import {labelTables} from '../labels/tables'
import {languages} from './languages'

/** Texts of the product showcase by locale, loaded on demand. */
export const showcaseTables = mergeTables(createTables(languages), labelTables)
