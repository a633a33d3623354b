import {recordsOf} from '@app/runtime/read/recordsOf'
import {questionsOf} from '../../core/questionsOf'
import type {AgentChatResult} from '../../core/serverTypes'
import type {Answer} from './entries'
import {planOf} from './planOf'
import {toItem} from './toItem'

/** Parses a complete answer from the server. */
export const toAnswer = ({agentResult, recommends, queryId, executeId, plan}: AgentChatResult): Answer => ({
  queryId: queryId || '',
  messageId: executeId || '',
  items: recordsOf(agentResult).map(toItem),
  recommends: questionsOf(recommends),
  plan: plan ? planOf(plan) : undefined,
})
