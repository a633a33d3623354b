import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Recommend} from './types'

/** Parses the server's list of questions, dropping those without text. */
export const parseQuestions = (list: unknown): Recommend[] =>
  toRecords<Recommend>(list)
    .map(row => ({...row, question: parseString(row.question)}))
    .filter(({question}) => question !== '')
