import {StyleSheet, View} from 'react-native'
import type {AnswerEntry, QuestionEntry} from '../conversation/entries'
import {AnswerCard} from './AnswerCard'
import {DateHeader} from './DateHeader'
import {Question} from './Question'
import {RichTextErrorBoundary} from './rich/RichTextErrorBoundary'
import {hasTimeHeader} from './timeHeader'

export interface ChatMessageProps {
  entry: QuestionEntry | AnswerEntry
  /** Time of the next older row in the list, whatever its kind. */
  olderAt: number | undefined
  /** Whether this is the newest row. Only that one is interactive. */
  newest: boolean
}

/** A question or an answer, including the space to the edges of the screen and to the next row. */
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
