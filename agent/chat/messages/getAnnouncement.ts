import {formatNameWithModel} from '../../core/formatNameWithModel'
import type {AnswerItem} from '../conversation/entries'
import {getCopyableText} from './getCopyableText'
import {parseHtml} from './rich/parseHtml'
import {toPlainText} from './rich/toPlainText'

/** Returns what a screen reader announces for an answer: its texts and the options to choose from. */
export function getAnnouncement(items: readonly AnswerItem[]): string {
  const texts = items.flatMap(item => {
    const chipTexts = (item.chips ?? []).map(chip => chip.answer)
    return [getItemText(item), ...chipTexts]
  })
  return texts.filter(Boolean).join('\n')
}

function getItemText(item: AnswerItem): string {
  switch (item.kind) {
    case 'text':
    case 'markdown':
    case 'action':
    case 'search':
    case 'media':
      return getCopyableText([item])
    case 'html':
      return toPlainText(parseHtml(item.html))
    case 'link':
      return item.label
    case 'goods':
      return item.goods.map(({name}) => name).join('\n')
    case 'links':
      return item.rows.map(formatNameWithModel).join('\n')
    case 'choices':
      return [item.question, ...item.choices.map(choice => choice.text)].join('\n')
    case 'linkGroups':
      return item.groups.flatMap(group => [group.question, ...group.links.map(formatNameWithModel)]).join('\n')
    case 'pick':
      return getCopyableText([item]) || item.subjects.map(({name}) => name).join('\n')
    case 'banner':
    case 'unknown':
      return ''
  }
}
