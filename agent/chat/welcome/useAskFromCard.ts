import {isBusy} from '../conversation/chatReducer'
import type {CardQuestion} from '../conversation/entries'
import {useChat, useConversation} from '../conversation/useChat'

/**
 * Returns a function that sends a card's question, and whether the questions are locked because an answer is pending or
 * the user is recording.
 */
export function useAskFromCard(isRecording: boolean) {
  const {send} = useConversation()
  const isTurn = useChat(isBusy)
  return {
    isLocked: isTurn || isRecording,
    ask: ({question, toolName}: CardQuestion) => void send({content: question, toolName}),
  }
}
