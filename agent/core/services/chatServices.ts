import {HEAD, Post} from '../request'
import type {AgentChatRequest, AgentChatResult, HistoryPage} from '../serverTypes'
import type {AgentSuggestion} from '../types'

/** Calls a method of the server and reports the timing of the request. */
const method = <Answer>(path: string, fields: object, signal?: AbortSignal) =>
  Post<Answer>({path: `v1/${path}`, fields, report: true, signal})

export interface CreateChatResult {
  chatId: string
  hasHistory?: boolean
  /** Whether the chat streams its answers. */
  agentStreamMode?: boolean
}

export const CreateChat = (familyId: string | undefined) => method<CreateChatResult>('ai.agent.createChat', {familyId})

/** Sends a question in a chat that doesn't stream its answers. `streamAnswer` does so in the other chats. */
export const AgentChat = (request: AgentChatRequest, signal: AbortSignal) =>
  method<AgentChatResult>('ai.agent.chat', request, signal)

export const QueryHistory = (cursorId: string | undefined) =>
  method<HistoryPage>('ai.agent.queryHistory', {cursorId, pageSize: 30})

export const GetRecommendationV3 = () =>
  method<{recommendations?: readonly AgentSuggestion[]}>('ai.agent.getRecommendationV3', {})

/** Fetches one page of the list of all devices. `transferStr` is the token of the page, empty for the first one. */
export const GetBasicList = (transferStr: string) =>
  method<{deviceList?: readonly object[]; hasNextPage?: boolean; transferStr?: string}>('device.list.BasicList', {
    offset: 0,
    transferStr,
    limit: 127,
    familyId: -1,
  })

export const SpeechToText = (url: string, format: string) =>
  method<{content?: string}>('customer.service.SpeechToText', {url, format})

export const updateQAFeedback = (messageId: string, score: 0 | 1) =>
  method<void>('ai.agent.updateQAFeedback', {messageId, score})

/** Fetches the headers of a file at any URL, for its `content-length` and `content-type`. */
export const HeadFileResponseHeader = HEAD
