import {useState} from 'react'
import {Keyboard} from 'react-native'
import {useChat} from '../conversation/useChat'

/** `typing`: the greeting makes room for the keyboard. */
export type Face = 'welcome' | 'typing' | 'conversation'

/**
 * Returns what the chat screen shows. Any message switches it to `conversation`, and `openChat` does so before there is
 * one.
 */
export function useFace(startsInChat: boolean) {
  const hasEntries = useChat(({entries}) => entries.length > 0)
  const [isOpened, setOpened] = useState(startsInChat)
  const [isTyping, setTyping] = useState(false)
  const [changeMs, setChangeMs] = useState(0)
  const face: Face = hasEntries || isOpened ? 'conversation' : isTyping ? 'typing' : 'welcome'
  return {
    face,
    /** Duration of the transition to this face, in milliseconds. */
    changeMs: face === 'conversation' ? 700 : changeMs,
    setTyping(isTyping: boolean) {
      setTyping(isTyping)
      setChangeMs(isTyping ? 500 : 800)
    },
    openChat() {
      Keyboard.dismiss()
      setOpened(true)
    },
    /** Returns to the greeting once the chat is empty. */
    greet(changeMs: number) {
      Keyboard.dismiss()
      setOpened(false)
      setTyping(false)
      setChangeMs(changeMs)
    },
  }
}
