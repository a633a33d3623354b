/*
 * Maps the server's chat result to an `Answer`, leaving items, recommended questions and the plan
 * to their own parsers. `executeId` becomes `messageId`, and without a plan `plan` is undefined.
 */
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseQuestions} from '../../core/parseQuestions'
import type {AgentChatResult} from '../../core/serverTypes'
import type {Answer} from './entries'
import {parseAnswerItem} from './parseAnswerItem'
import {parseTaskPlan} from './parseTaskPlan'

export const parseAnswer = ({agentResult, recommends, queryId, executeId, plan}: AgentChatResult): Answer => ({
  queryId: queryId || '',
  messageId: executeId || '',
  items: toRecords(agentResult).map(parseAnswerItem),
  recommends: parseQuestions(recommends),
  plan: plan ? parseTaskPlan(plan) : undefined,
})
