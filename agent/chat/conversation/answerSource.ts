import type {AgentChatRequest, AgentChatResult} from '../../core/serverTypes'

export type AnswerEvent =
  /** Something arrived, though perhaps no text. */
  | {type: 'thinking'; line: string}
  | {type: 'answered'; result: AgentChatResult}
  /** `keep`: what came so far is worth showing. */
  | {type: 'failed'; keep: boolean}

/** Asks the agent, and reports until the turn has ended. After the returned function was called, nothing is reported. */
export type AnswerSource = (request: AgentChatRequest, on: (event: AnswerEvent) => void) => () => void
