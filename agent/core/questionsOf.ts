import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Recommend} from './types'

/** The questions in a list of the server's that can be asked. */
export const questionsOf = (list: unknown): Recommend[] =>
  recordsOf<Recommend>(list).flatMap(row => {
    const question = text(row.question)
    return question ? {...row, question} : []
  })
