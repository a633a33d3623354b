import {HEAD, Post} from '../request'
import type {AgentChatRequest, AgentChatResult, HistoryPage} from '../serverTypes'
import type {AgentSuggestion} from '../types'

/** Calls a method of the server and reports the timing of the request. */
const callMethod = <Answer>(path: string, fields: object, signal?: AbortSignal) =>
  Post<Answer>({path: `v1/${path}`, fields, report: true, signal})

export interface CreateChatResult {
  chatId: string
  hasHistory?: boolean
  /** Whether the chat streams its answers. */
  agentStreamMode?: boolean
}

export const CreateChat = (familyId: string | undefined) =>
  callMethod<CreateChatResult>('ai.agent.createChat', {familyId})

/** Sends a question in a chat that doesn't stream its answers. `streamAnswer` does so in the other chats. */
export const AgentChat = (request: AgentChatRequest, signal: AbortSignal) =>
  callMethod<AgentChatResult>('ai.agent.chat', request, signal)

export const QueryHistory = (cursorId: string | undefined) =>
  callMethod<HistoryPage>('ai.agent.queryHistory', {cursorId, pageSize: 30})

export const GetRecommendationV3 = () =>
  callMethod<{recommendations?: readonly AgentSuggestion[]}>('ai.agent.getRecommendationV3', {})

/** Family ID that stands for all of the user's homes. */
const ALL_HOMES = -1

/** Fetches one page of the list of all devices. `transferStr` is the token of the page, empty for the first one. */
export const GetBasicList = (transferStr: string) =>
  callMethod<{deviceList?: readonly object[]; hasNextPage?: boolean; transferStr?: string}>('device.list.BasicList', {
    offset: 0,
    transferStr,
    limit: 127,
    familyId: ALL_HOMES,
  })

export const SpeechToText = (url: string, format: string) =>
  callMethod<{content?: string}>('customer.service.SpeechToText', {url, format})

export const updateQAFeedback = (messageId: string, score: 0 | 1) =>
  callMethod<void>('ai.agent.updateQAFeedback', {messageId, score})

/** Fetches the headers of a file at any URL, for its `content-length` and `content-type`. */
export const HeadFileResponseHeader = HEAD
