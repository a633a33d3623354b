import type {AgentChatRequest, AgentChatResult} from '../../core/serverTypes'

export type AnswerEvent =
  /** A stream event has arrived. `line` is empty if the event has no text. */
  | {type: 'thinking'; line: string}
  | {type: 'answered'; result: AgentChatResult}
  /** `keep`: whether the part of the answer received so far stays on screen. */
  | {type: 'failed'; keep: boolean}

/**
 * Sends a request to the agent and reports events until the turn has ended. The returned function cancels the request;
 * no events are reported after that.
 */
export type AnswerSource = (request: AgentChatRequest, on: (event: AnswerEvent) => void) => () => void
