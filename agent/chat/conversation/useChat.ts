import {createContext, useContext, useSyncExternalStore} from 'react'
import type {Conversation} from './createConversation'
import type {ChatState} from './entries'

export const ConversationContext = createContext<Conversation | undefined>(undefined)

export function useConversation(): Conversation {
  const conversation = useContext(ConversationContext)
  if (!conversation) throw new Error('useConversation must be used inside a ConversationContext')
  return conversation
}

/**
 * Returns a value selected from the chat state. Select as little as possible, as the component re-renders whenever the
 * value changes.
 */
export function useChat<T>(select: (chat: ChatState) => T): T {
  const {getState, subscribe} = useConversation()
  return useSyncExternalStore(subscribe, () => select(getState()))
}
