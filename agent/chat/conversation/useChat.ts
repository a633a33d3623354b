import {createContext, useContext, useSyncExternalStore} from 'react'
import type {Conversation} from './createConversation'
import type {Chat} from './entries'

/** The page's conversation, for all views in it. */
export const ConversationContext = createContext<Conversation | undefined>(undefined)

export function useConversation(): Conversation {
  const conversation = useContext(ConversationContext)
  if (!conversation) throw new Error('A view of the chat stands outside its page')
  return conversation
}

/** A value of the chat. Select the smallest one: the view draws again when it changes. */
export function useChat<T>(select: (chat: Chat) => T): T {
  const {read, subscribe} = useConversation()
  return useSyncExternalStore(subscribe, () => select(read()))
}
