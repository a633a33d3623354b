import {StyleSheet, View} from 'react-native'
import type {AnswerEntry, QuestionEntry} from '../conversation/entries'
import {AnswerCard} from './AnswerCard'
import {hasTimeHeader} from './formatTimeHeader'
import {Question} from './Question'
import {RichTextErrorBoundary} from './rich/RichTextErrorBoundary'
import {TimeHeader} from './TimeHeader'

export interface ChatMessageProps {
  entry: QuestionEntry | AnswerEntry
  /** Timestamp of the next older row, which determines whether the time is shown. */
  previousAt: number | undefined
  /** Whether this is the newest row. In older answers, buttons and list rows are disabled. */
  newest: boolean
}

/** A question or an answer. Its time is shown above it if there was a pause before. */
export function ChatMessage({entry, previousAt, newest}: ChatMessageProps) {
  if (entry.kind === 'question' && entry.hidden) return null
  return (
    <View style={styles.row}>
      {hasTimeHeader(entry.at, previousAt) && <TimeHeader at={entry.at} />}
      <RichTextErrorBoundary>
        {entry.kind === 'question' ? <Question question={entry} /> : <AnswerCard answer={entry} newest={newest} />}
      </RichTextErrorBoundary>
    </View>
  )
}

const styles = StyleSheet.create({row: {paddingHorizontal: 16, paddingBottom: 16}})
