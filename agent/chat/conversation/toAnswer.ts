import type {AgentChatResult} from '../../core/serverTypes'
import type {Recommend} from '../../core/types'
import type {Answer} from './entries'
import {planOf} from './planOf'
import {listOf} from './readFields'
import {toItem} from './toItem'

/** A finished answer, cleaned once. */
export const toAnswer = ({agentResult, recommends, queryId, executeId, plan}: AgentChatResult): Answer => ({
  queryId: queryId || '',
  messageId: executeId || '',
  items: listOf<NonNullable<typeof agentResult>[number]>(agentResult).map(toItem),
  recommends: listOf<Recommend>(recommends),
  plan: plan ? planOf(plan) : undefined,
})
