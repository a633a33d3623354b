import type {Recommend} from './types'

/** Request to answer a question or to execute what the user picked. Fields without a value are left out. */
export interface AgentChatRequest {
  chatId: string
  /** Whether the question was picked from an answer. Always true for executions. */
  selected: boolean
  queryText?: string
  params?: {selectedAnswerOption?: unknown}
  subjectInfo?: {list: unknown}
  toolName?: string
  recommend: boolean
  /** This field and the next three are only sent to chats that stream their answers. `fetchAnswer` removes them. */
  planId?: string
  batchExecute?: boolean
  currentTaskIndex?: number
  page?: 'home'
}

/** Part of an answer. Each type has its own fields. */
export interface AgentResultItem {
  type?: string
  data?: Record<string, unknown>
}

export interface ServerTaskPlan {
  /** `sequence` number of the task that the answer is for. */
  currentTaskIndex?: number
  taskList?: {
    planId?: string
    tasks?: readonly {sequence: number; resolvedText: string}[]
    /** `sequence` number of the next task. */
    taskIdx?: number
    hasNext?: boolean
  }
}

export interface AgentChatResult {
  agentResult?: readonly AgentResultItem[]
  recommends?: readonly Recommend[]
  executeId?: string
  queryId?: string
  plan?: ServerTaskPlan | null
}

/** Message of a streamed answer. The last message contains the answer itself. */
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
  /** Answer as a JSON string. */
  result?: string
  createTime: number
  score?: 0 | 1 | null
  /**
   * Whether `result` is a list of parts, like `agentResult`. Questions with this flag are hidden unless `visible` is
   * true.
   */
  agent?: boolean
  visible?: boolean
}

export interface HistoryPage {
  /** Records, newest first. */
  data?: readonly AgentHistoryRecord[]
  hasNext?: boolean
  nextCursorId?: string
}
