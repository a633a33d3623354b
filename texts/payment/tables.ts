import {createTables} from '../createTables'
import {languages} from './languages'

/** Payment texts by locale, for plug-ins that merge them with their own. Loaded on demand. */
export const paymentTables = createTables(languages, 'VasPayment')
