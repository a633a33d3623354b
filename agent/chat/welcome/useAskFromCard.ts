import {isBusy} from '../conversation/chatReducer'
import type {CardQuestion} from '../conversation/entries'
import {useChat, useConversation} from '../conversation/useChat'

/** Returns `ask`, which sends a card's question, and whether the card is locked by a pending answer or a recording. */
export function useAskFromCard(isRecording: boolean) {
  const {send} = useConversation()
  const isAnswerPending = useChat(isBusy)
  return {
    isLocked: isAnswerPending || isRecording,
    ask: ({question, toolName}: CardQuestion) => void send({content: question, toolName}),
  }
}
