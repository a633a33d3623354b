import {subjectName} from '../../core/subjectName'
import type {Item} from '../conversation/entries'
import {copyText} from './copyText'
import {plainText} from './rich/plainText'
import {readHtml} from './rich/readHtml'

/** Returns what a screen reader announces for an answer: its texts and the options to choose from. */
export const announcement = (items: readonly Item[]): string =>
  items
    .flatMap(item =>
      [copyText([item]) || shownText(item), ...(item.chips ?? []).map(({answer}) => answer)].filter(Boolean),
    )
    .join('\n')

function shownText(item: Item): string {
  switch (item.kind) {
    case 'html':
      return plainText(readHtml(item.html))
    case 'link':
      return item.label
    case 'goods':
      return item.goods.map(({name}) => name).join('\n')
    case 'links':
      return item.rows.map(({listItemName}) => listItemName).join('\n')
    case 'options':
      return item.groups.flatMap(({content, options}) => [content, ...options.map(({text}) => text)]).join('\n')
    case 'pick':
      return item.subjects.map(subject => (item.of === 'device' ? subjectName(subject) : subject.name)).join('\n')
    // `copyText` already returns the text of these, if they have any.
    case 'text':
    case 'markdown':
    case 'action':
    case 'search':
    case 'media':
    case 'banner':
    case 'unknown':
      return ''
  }
}
