import {createTables, mergeTables} from '../createTables'
import {serviceTables} from '../services/tables'
import {languages} from './languages'

/** Texts of the service offers and the service kit by locale, loaded on demand. */
export const offerTables = mergeTables(createTables(languages), serviceTables)
