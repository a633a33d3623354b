import {tablesOf} from '../tablesOf'
import {languages} from './languages'

/** Payment's own texts by locale, for plug-ins that show them beside theirs; only the chosen language loads. */
export const paymentTables = tablesOf(languages, 'VasPayment')
