/*
 * Decides whether an answer has anything to show, looking at its plan first and then at each item.
 */
import type {Answer, AnswerItem} from './entries'

/** Whether an answer would show as an empty card. */
export const isEmptyAnswer = ({items, plan}: Pick<Answer, 'items' | 'plan'>): boolean => !plan && items.every(isBlank)

function isBlank(item: AnswerItem): boolean {
  // Checked first, as chips make even a blank or unknown item worth showing.
  if (item.chips?.length) return false
  switch (item.kind) {
    case 'unknown':
      return true
    case 'text':
    case 'markdown':
      return item.content.trim() === ''
    case 'html':
      return item.html.trim() === ''
    default:
      return false
  }
}
