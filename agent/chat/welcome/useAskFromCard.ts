import {isBusy} from '../conversation/chatReducer'
import type {CardQuestion} from '../conversation/entries'
import {useChat, useConversation} from '../conversation/useChat'

/** Questions of a card can be asked while neither a turn nor a recording is under way. */
export function useAskFromCard(isRecording: boolean) {
  const {send} = useConversation()
  const isTurn = useChat(isBusy)
  return {
    isLocked: isTurn || isRecording,
    ask: ({question, toolName}: CardQuestion) => void send({content: question, toolName}),
  }
}
