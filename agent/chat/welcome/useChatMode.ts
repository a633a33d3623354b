import {useState} from 'react'
import {Keyboard} from 'react-native'
import {useChat} from '../conversation/useChat'

/** What the chat screen shows. While `typing`, the greeting makes room for the keyboard. */
export type ChatMode = 'welcome' | 'typing' | 'conversation'

/** Returns the chat screen's mode. It becomes `conversation` with the first message, or when `openChat` is called. */
export function useChatMode(startsInChat: boolean) {
  const hasEntries = useChat(({entries}) => entries.length > 0)
  const [isOpened, setOpened] = useState(startsInChat)
  const [isTyping, setIsTyping] = useState(false)
  const [transitionMs, setTransitionMs] = useState(0)
  const isInConversation = hasEntries || isOpened
  const modeBeforeConversation = isTyping ? 'typing' : 'welcome'
  const mode: ChatMode = isInConversation ? 'conversation' : modeBeforeConversation
  return {
    mode,
    /** Duration of the transition to this mode, in milliseconds. */
    transitionMs: isInConversation ? 700 : transitionMs,
    setTyping(isTyping: boolean) {
      setIsTyping(isTyping)
      setTransitionMs(isTyping ? 500 : 800)
    },
    openChat() {
      Keyboard.dismiss()
      setOpened(true)
    },
    /** Shows the greeting again as soon as the chat is empty. */
    showGreeting(durationMs: number) {
      Keyboard.dismiss()
      setOpened(false)
      setIsTyping(false)
      setTransitionMs(durationMs)
    },
  }
}
