import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import type {Subject} from '../../core/types'
import type {AnswerItem} from '../conversation/entries'
import {filterMarkdownTables} from './rich/filterMarkdownTables'
import {markdownToHtml} from './rich/markdownToHtml'
import {parseHtml} from './rich/parseHtml'
import {toPlainText} from './rich/toPlainText'

/** Converts an answer to plain text for copying or reading aloud. Links and HTML, among others, are left out. */
export const getCopyableText = (items: readonly AnswerItem[]): string => items.map(getItemText).join('')

function getItemText(item: AnswerItem): string {
  switch (item.kind) {
    case 'text':
      return item.content
    case 'markdown':
      return filterMarkdownTables(toPlainText(parseHtml(markdownToHtml(item.content))))
    case 'action':
      return `${item.deviceName ?? ''}${item.content ?? ''}`
    case 'pick':
      return getPickListText(item)
    case 'search':
      return getSearchText(item)
    case 'media': {
      const textBlocks = item.blocks.filter(block => block.type === 'text')
      return textBlocks.flatMap(block => block.lines).join('')
    }
    default:
      return ''
  }
}

function getPickListText({subjects, question = '', offline}: Extract<AnswerItem, {kind: 'pick'}>): string {
  // A list that names its offline devices separately may have no others. Then there are none to ask about.
  const hasQuestion = !offline || subjects.length > 0
  const offlineMessage = offline?.length ? formatOfflineMessage(offline) : ''
  return (hasQuestion ? question : '') + offlineMessage
}

function getSearchText({content = '', results, tip}: Extract<AnswerItem, {kind: 'search'}>): string {
  const resultTexts = results
    .filter(({link}) => !link?.url)
    .map(({deviceName = '', content = ''}) => deviceName + content)
  const tipText = tip ? t('homepage_ai_agent_search_other_date') : ''
  return content + resultTexts.join('') + tipText
}

const formatOfflineMessage = (devices: readonly Subject[]): string =>
  formatOfflineNames(devices) + t('agent_offline_perform_error')

/** Lists up to three offline devices by name, as the beginning of the message that they are offline. */
export function formatOfflineNames(devices: readonly Subject[]): string {
  const {listComma, colon, isWide} = getPunctuation()
  const names = devices.slice(0, 3).map(({name}) => name)
  return isWide ? names.map(name => `【${name}】`).join(listComma) : names.join(listComma) + colon
}
