import type {Recommend} from './types'

/** A question, or an execution of what the user picked. Fields without a value are left out. */
export interface AgentChatRequest {
  chatId: string
  /** Chosen from an answer, as every execution is. */
  selected: boolean
  queryText?: string
  params?: {selectedAnswerOption?: unknown}
  subjectInfo?: {list: unknown}
  toolName?: string
  recommend: boolean
  /** These four go only to chats that answer piece by piece: `answerOnce.ts` takes out what it names. */
  planId?: string
  batchExecute?: boolean
  currentTaskIndex?: number
  page?: 'home'
}

/** A piece of an answer; each type reads fields of its own. */
export interface AgentResultItem {
  type?: string
  data?: Record<string, unknown>
}

export interface ServerPlan {
  /** Number of the task that the answer is for. */
  currentTaskIndex?: number
  taskList?: {
    planId?: string
    tasks?: readonly {sequence: number; resolvedText: string}[]
    /** Number of the next task. */
    taskIdx?: number
    hasNext?: boolean
  }
}

export interface AgentChatResult {
  agentResult?: readonly AgentResultItem[]
  recommends?: readonly Recommend[]
  executeId?: string
  queryId?: string
  plan?: ServerPlan | null
}

/** One message of an answer that comes piece by piece. The last one brings the answer. */
export interface AgentStreamEvent extends AgentChatResult {
  streamEnd?: boolean
  thinking?: string
}

export interface AgentHistoryRecord {
  id: string | number
  type?: string
  message?: string
  msgType?: number | string
  resultType?: string
  /** JSON text. */
  result?: string
  createTime: number
  score?: 0 | 1 | null
  /** The answer is a list of pieces; the question may be hidden. */
  agent?: boolean
  visible?: boolean
}

export interface HistoryPage {
  /** Newest first. */
  data?: readonly AgentHistoryRecord[]
  hasNext?: boolean
  nextCursorId?: string
}
