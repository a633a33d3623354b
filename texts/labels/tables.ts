import {createTables} from '../createTables'
import {languages} from './languages'

/** Screen reader labels for controls without text, by locale. Loaded on demand. */
export const labelTables = createTables(languages, 'labels')
