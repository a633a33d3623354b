import type {Answer, AnswerItem} from './entries'

const isBlank = (item: AnswerItem): boolean => {
  if (item.chips?.length) return false
  if (item.kind === 'unknown') return true
  if (item.kind === 'text' || item.kind === 'markdown') return !item.content.trim()
  return item.kind === 'html' && !item.html.trim()
}

/** Whether an answer would show as an empty card. */
export const isEmptyAnswer = ({items, plan}: Pick<Answer, 'items' | 'plan'>): boolean => !plan && items.every(isBlank)
