import {createTables, mergeTables} from '../createTables'
import {labelTables} from '../labels/tables'
import {languages} from './languages'

/** Texts of smart scenes by locale, loaded on demand. */
export const sceneTables = mergeTables(createTables(languages), labelTables)
