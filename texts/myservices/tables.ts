import {createTables, mergeTables} from '../createTables'
import {serviceTables} from '../services/tables'
import {languages} from './languages'

/** Texts of My services and the service kit by locale, loaded on demand. */
export const myServiceTables = mergeTables(createTables(languages), serviceTables)
