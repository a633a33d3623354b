import {tablesOf} from '../tablesOf'
import {languages} from './languages'

/** What a screen reader calls the controls that show no text, by locale; only the chosen language loads. */
export const labelTables = tablesOf(languages, 'labels')
