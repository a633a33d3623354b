import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {AgentResultItem} from '../../core/serverTypes'
import {nameWithModel} from '../../core/subjectName'
import {subjectsOf} from '../../core/subjectsOf'
import type {Subject} from '../../core/types'
import {isMarkdown} from '../messages/rich/isMarkdown'
import {mediaAddress} from '../messages/rich/mediaAddress'
import type {AnswerOption, Item} from './entries'
import {textsOf} from './textsOf'

type Fields = Record<string, unknown>

/** Parses an item of an answer from the server. */
export function toItem({type, data}: AgentResultItem): Item {
  const fields = recordOf(data) ?? {}
  const chips = chipsOf(fields)
  const item = read(type, fields)
  return chips.length ? {...item, chips} : item
}

function chipsOf({answers, answerList}: Fields): readonly AnswerOption[] {
  const options = recordsOf<AnswerOption>(answers).map(option => ({...option, answer: text(option.answer)}))
  const shown = options.filter(({answer}) => answer)
  return shown.length ? shown : textsOf(answerList).flatMap(answer => (answer ? {answer} : []))
}

function read(type: string | undefined, data: Fields): Item {
  switch (type) {
    case 'text':
      return {kind: 'text', content: text(data.content)}
    case 'markdown':
      return markdownItem(data.content)
    case 'richText':
      return {kind: 'html', html: text(data.content), host: text(data.host)}
    case 'activity':
      return {
        kind: 'banner',
        urlType: text(data.urlType),
        url: text(data.url),
        picture: mediaAddress(text(data.activityPic)),
      }
    case 'routeModel': {
      const look = data.routeModelType === 'light' ? 'light' : 'common'
      return {kind: 'link', label: text(data.label), url: text(data.url), look}
    }
    case 'selectEntity':
      return readEntities(data)
    default:
      return {kind: 'unknown'}
  }
}

/** Returns a plain text item if the content has no markdown in it, even if the server labels it as markdown. */
function markdownItem(given: unknown): Item {
  const content = text(given)
  return {kind: isMarkdown(content) ? 'markdown' : 'text', content}
}

/** Translation keys for the second line of a faulty device, by error type. */
const faults: Record<string, string> = {
  lowBattery: 'agent_welcome_page_security_low_battery',
  sdAbnormality: 'agent_welcome_page_security_sd_abnormal',
  offline: 'common_tip_deviceoffline',
}

function readEntities({entityType, listData, moreUrl, executeAll, enableSearch}: Fields): Item {
  const subjects = subjectsOf(listData)
  const list = {kind: 'pick', subjects, offlineApart: false} as const
  const toExecute = {...list, tap: 'execute', all: Boolean(executeAll), search: true} as const
  const toOpen = {...list, of: 'device', tap: 'jump', all: false, search: enableSearch !== false} as const
  switch (entityType) {
    case 'goods':
      return {kind: 'goods', goods: subjects.map(toGoods), moreUrl: text(moreUrl)}
    case 'deviceRoute':
      return {kind: 'links', of: 'device', rows: subjects.map(row => ({...row, listItemName: nameWithModel(row)}))}
    case 'familyRoute':
      return {kind: 'links', of: 'family', rows: subjects.map(row => ({...row, listItemName: row.name ?? ''}))}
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
  name: text(entry.goodsName),
  picture: mediaAddress(text(entry.goodsImage)),
  fromPrice: text(entry.displayMinPrice),
  price: text(entry.displayPrice),
  link: text(entry.skip),
})

function toFaultyDevice(device: Subject): Subject {
  const fault = faults[text(device.errorType)]
  return {...device, deviceName: device.name, deviceModel: fault && t(fault)}
}
