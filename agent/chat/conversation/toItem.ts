import {t} from '@app/runtime/i18n/t'
import type {AgentResultItem} from '../../core/serverTypes'
import {nameWithModel} from '../../core/subjectName'
import type {Subject} from '../../core/types'
import {isMarkdown} from '../messages/rich/isMarkdown'
import {mediaAddress} from '../messages/rich/mediaAddress'
import type {AnswerOption, Item} from './entries'
import {listOf, textOf} from './readFields'

type Fields = Record<string, unknown>

/** A piece of an answer as the server sends it, ready to draw. */
export function toItem({type, data}: AgentResultItem): Item {
  const fields = data ?? {}
  const chips = chipsOf(fields)
  const item = read(type, fields)
  return chips.length ? {...item, chips} : item
}

function chipsOf({answers, answerList}: Fields): readonly AnswerOption[] {
  const options = listOf<AnswerOption>(answers)
  return options.length ? options : listOf<string>(answerList).map(answer => ({answer}))
}

function read(type: string | undefined, data: Fields): Item {
  switch (type) {
    case 'text':
      return {kind: 'text', content: textOf(data.content)}
    case 'markdown':
      return markdownItem(data.content)
    case 'richText':
      return htmlItem(data)
    case 'activity':
      return {
        kind: 'banner',
        urlType: textOf(data.urlType),
        url: textOf(data.url),
        picture: mediaAddress(textOf(data.activityPic)),
      }
    case 'routeModel': {
      const look = data.routeModelType === 'light' ? 'light' : 'common'
      return {kind: 'link', label: textOf(data.label), url: textOf(data.url), look}
    }
    case 'selectEntity':
      return readEntities(data)
    default:
      return {kind: 'unknown'}
  }
}

/** Plain text that the server calls markdown is typed as text. */
export function markdownItem(given: unknown): Item {
  const content = textOf(given)
  return {kind: isMarkdown(content) ? 'markdown' : 'text', content}
}

export const htmlItem = ({content, host}: Fields): Item => ({
  kind: 'html',
  html: textOf(content),
  host: textOf(host),
})

/** What the second line of a faulty device says. */
const faults: Record<string, string> = {
  lowBattery: 'agent_welcome_page_security_low_battery',
  sdAbnormality: 'agent_welcome_page_security_sd_abnormal',
  offline: 'common_tip_deviceoffline',
}

function readEntities({entityType, listData, moreUrl, executeAll, enableSearch}: Fields): Item {
  const subjects = listOf<Subject>(listData)
  const list = {kind: 'pick', subjects, offlineApart: false} as const
  const toExecute = {...list, tap: 'execute', all: Boolean(executeAll), search: true} as const
  const toOpen = {...list, of: 'device', tap: 'jump', all: false, search: enableSearch !== false} as const
  switch (entityType) {
    case 'goods':
      return {kind: 'goods', goods: subjects.map(toGoods), moreUrl: textOf(moreUrl)}
    case 'deviceRoute':
      return {kind: 'links', of: 'device', rows: subjects.map(row => ({...row, listItemName: nameWithModel(row)}))}
    case 'familyRoute':
      return {kind: 'links', of: 'family', rows: subjects.map(row => ({...row, listItemName: textOf(row.name)}))}
    case 'device':
    case 'family':
      return {...toExecute, of: entityType}
    case 'scene':
      return {...toExecute, of: 'scene', all: false}
    case 'deviceRoute2':
      return toOpen
    case 'errorDevice':
      return {...toOpen, subjects: subjects.map(toFaultyDevice)}
    default:
      return {kind: 'unknown'}
  }
}

const toGoods = (entry: Subject) => ({
  name: textOf(entry.goodsName),
  picture: mediaAddress(textOf(entry.goodsImage)),
  fromPrice: textOf(entry.displayMinPrice),
  price: textOf(entry.displayPrice),
  link: textOf(entry.skip),
})

function toFaultyDevice(device: Subject): Subject {
  const fault = faults[textOf(device.errorType)]
  return {...device, deviceName: device.name, deviceModel: fault && t(fault)}
}
