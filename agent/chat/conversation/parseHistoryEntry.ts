/*
 * Converts a stored history record to a chat row in two stages. The record's `msgType` and `type`
 * first decide whether it is a card, a question, an answer or nothing to show. For an answer, the
 * JSON in `result` is then decoded by the parser for its format, and the resulting items and
 * buttons are merged into the row. A result that can't be decoded is reported and leaves that one
 * answer empty.
 */
import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {AgentHistoryRecord, AgentResultItem} from '../../core/serverTypes'
import type {CardName, Entry} from './entries'
import {getAnswerButtons} from './getAnswerButtons'
import {parseAnswerItem} from './parseAnswerItem'
import {type AnswerContent, emptyAnswer, parseOlderAction, parseOlderChoice} from './parseOlderAnswer'

/**
 * `unknown[]` lets `includes` take any value, while `satisfies` still checks the names against
 * `CardName`.
 */
const cardNames: readonly unknown[] = [
  'deviceSetting',
  'commonFunction',
  'accountManagement',
  'searchCard',
  'customerService',
  'smartScene',
] satisfies CardName[]

const isCardName = (value: unknown): value is CardName => cardNames.includes(value)

/** Converts a history record to a row of the chat. Returns undefined for records that are never shown. */
export function parseHistoryEntry(record: AgentHistoryRecord): Entry | undefined {
  const {id, type, message, msgType, createTime, score, agent, visible} = record
  const baseFields = {id: String(id), at: createTime}
  // Has to precede the numeric check, which would drop card names because they convert to NaN.
  if (isCardName(msgType)) return {...baseFields, kind: 'card', card: msgType, questions: []}

  const isMessage = Number(msgType ?? 0) === 0
  if (!isMessage) return undefined
  if (type === 'USER') {
    // For a record with `agent`, a missing `visible` hides the question just as `false` does.
    const isHidden = Boolean(agent) && !visible
    return {...baseFields, kind: 'question', ask: {content: parseString(message)}, failed: false, hidden: isHidden}
  }
  if (type !== 'AI') return undefined
  return {
    ...baseFields,
    kind: 'answer',
    history: true,
    stage: 'done',
    queryId: '',
    messageId: '',
    recommends: [],
    score,
    ...parseAnswerContent(record),
  }
}

function parseAnswerContent({resultType, result, agent}: AgentHistoryRecord): AnswerContent {
  const isOlderFormat = resultType === 'choice' || resultType === 'action'
  // `agent` marks answers in the current format.
  if (!isOlderFormat && !agent) return emptyAnswer
  try {
    const body: unknown = JSON.parse(result ?? '')
    // `resultType` is checked before the list format, so it decides even if `agent` is set as
    // well.
    if (resultType === 'choice') return parseOlderChoice(toRecord(body) ?? {})
    if (resultType === 'action') return parseOlderAction(toRecord(body) ?? {})
    const items = toRecords<AgentResultItem>(body).map(parseAnswerItem)
    // The buttons follow from the parsed items here, while the older parsers return theirs along
    // with the items.
    return {items, buttons: getAnswerButtons(items)}
  } catch (failure) {
    // Return an empty answer, as one malformed record must not hide the rest of the history.
    reportError(failure)
    return emptyAnswer
  }
}
