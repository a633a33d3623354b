import {StyleSheet, View} from 'react-native'
import type {AnswerEntry, QuestionEntry} from '../conversation/entries'
import {AnswerCard} from './AnswerCard'
import {DateHeader} from './DateHeader'
import {Question} from './Question'
import {RichTextErrorBoundary} from './rich/RichTextErrorBoundary'
import {hasTimeHeader} from './timeHeader'

export interface ChatMessageProps {
  entry: QuestionEntry | AnswerEntry
  /** When the next older row of the list was written, whatever it shows. */
  olderAt: number | undefined
  /** Only the newest row can be operated. */
  newest: boolean
}

/** What the user asked or the agent answered. It keeps its own distance from the screen's edges and the next row. */
export function ChatMessage({entry, olderAt, newest}: ChatMessageProps) {
  if (entry.kind === 'question' && entry.hidden) return null
  return (
    <View style={styles.row}>
      {hasTimeHeader(entry.at, olderAt) && <DateHeader at={entry.at} />}
      <RichTextErrorBoundary>
        {entry.kind === 'question' ? <Question question={entry} /> : <AnswerCard answer={entry} newest={newest} />}
      </RichTextErrorBoundary>
    </View>
  )
}

const styles = StyleSheet.create({row: {paddingHorizontal: 16, paddingBottom: 16}})
