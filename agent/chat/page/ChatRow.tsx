import type {Entry} from '../conversation/entries'
import {useChat} from '../conversation/useChat'
import {ChatMessage} from '../messages/ChatMessage'
import {WelcomeCard} from '../welcome/WelcomeCard'
import {AboveHistoryMsg} from './AboveHistoryMsg'
import {LoadingMsg} from './LoadingMsg'
import {StreamedAnswerPlaceholder} from './StreamedAnswerPlaceholder'

export interface ChatRowProps {
  entry: Entry
  /** Timestamp of the next older row, which determines whether the time is shown. */
  previousAt: number | undefined
  newest: boolean
}

export function ChatRow({entry, previousAt, newest}: ChatRowProps) {
  switch (entry.kind) {
    case 'waiting':
      return <WaitingRow />
    case 'divider':
      return <AboveHistoryMsg />
    case 'card':
      return <WelcomeCard card={entry.card} questions={entry.questions} />
    default:
      return <ChatMessage entry={entry} previousAt={previousAt} newest={newest} />
  }
}

function WaitingRow() {
  const isStreamed = useChat(({stream}) => stream)
  return isStreamed ? <StreamedAnswerPlaceholder /> : <LoadingMsg />
}
