import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Recommend} from './types'

/** Parses the server's list of questions, dropping those without text. */
export const questionsOf = (list: unknown): Recommend[] =>
  recordsOf<Recommend>(list).flatMap(row => {
    const question = text(row.question)
    return question ? {...row, question} : []
  })
