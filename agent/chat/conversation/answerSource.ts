import type {AgentChatRequest, AgentChatResult} from '../../core/serverTypes'

export type AnswerEvent =
  /** `line` is the next thinking line, or empty if the stream event had no text. */
  | {type: 'thinking'; line: string}
  | {type: 'answered'; result: AgentChatResult}
  /** `dropThinking`: whether the thinking lines received so far are removed from the screen. */
  | {type: 'failed'; dropThinking?: boolean}

/**
 * Sends a request to the agent and reports events until the turn ends. The returned function cancels the request and
 * stops the events.
 */
export type AnswerSource = (request: AgentChatRequest, onEvent: (event: AnswerEvent) => void) => () => void
