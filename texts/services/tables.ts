import {createTables, mergeTables} from '../createTables'
import {labelTables} from '../labels/tables'
import {languages} from './languages'

/** Texts of the service kit by locale, loaded on demand. */
export const serviceTables = mergeTables(createTables(languages, 'services'), labelTables)
