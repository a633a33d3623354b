import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {formatNameWithModel} from '../../core/getSubjectName'
import {parseSubjects} from '../../core/parseSubjects'
import type {AgentResultItem} from '../../core/serverTypes'
import type {Subject} from '../../core/types'
import {isMarkdown} from '../messages/rich/isMarkdown'
import {toMediaUrl} from '../messages/rich/toMediaUrl'
import type {AnswerChip, AnswerItem} from './entries'
import {toStrings} from './toStrings'

type Fields = Record<string, unknown>

export function parseAnswerItem({type, data}: AgentResultItem): AnswerItem {
  const fields = toRecord(data) ?? {}
  const chips = parseChips(fields)
  const item = parseItemData(type, fields)
  return chips.length ? {...item, chips} : item
}

function parseChips({answers, answerList}: Fields): readonly AnswerChip[] {
  const options = toRecords<AnswerChip>(answers).map(option => ({...option, answer: text(option.answer)}))
  const shown = options.filter(({answer}) => answer)
  return shown.length ? shown : toStrings(answerList).flatMap(answer => (answer ? {answer} : []))
}

function parseItemData(type: string | undefined, data: Fields): AnswerItem {
  switch (type) {
    case 'text':
      return {kind: 'text', content: text(data.content)}
    case 'markdown':
      return parseMarkdown(data.content)
    case 'richText':
      return {kind: 'html', html: text(data.content), host: text(data.host)}
    case 'activity':
      return {
        kind: 'banner',
        urlType: text(data.urlType),
        url: text(data.url),
        picture: toMediaUrl(text(data.activityPic)),
      }
    case 'routeModel': {
      const variant = data.routeModelType === 'light' ? 'light' : 'common'
      return {kind: 'link', label: text(data.label), url: text(data.url), variant}
    }
    case 'selectEntity':
      return parseEntities(data)
    default:
      return {kind: 'unknown'}
  }
}

/** Parses content that the server labels as markdown. If there is no markdown in it, it becomes plain text. */
function parseMarkdown(given: unknown): AnswerItem {
  const content = text(given)
  return {kind: isMarkdown(content) ? 'markdown' : 'text', content}
}

/** Translation keys for the fault shown below a device's name, by `errorType`. */
const faultTextKeys: Record<string, string> = {
  lowBattery: 'agent_welcome_page_security_low_battery',
  sdAbnormality: 'agent_welcome_page_security_sd_abnormal',
  offline: 'common_tip_deviceoffline',
}

function parseEntities({entityType, listData, moreUrl, executeAll, enableSearch}: Fields): AnswerItem {
  const subjects = parseSubjects(listData)
  const list = {kind: 'pick', subjects, offlineApart: false} as const
  const toExecute = {...list, tap: 'execute', all: Boolean(executeAll), search: true} as const
  const toOpen = {...list, of: 'device', tap: 'jump', all: false, search: enableSearch !== false} as const
  switch (entityType) {
    case 'goods':
      return {kind: 'goods', goods: subjects.map(toGoods), moreUrl: text(moreUrl)}
    case 'deviceRoute':
      return {
        kind: 'links',
        of: 'device',
        rows: subjects.map(row => ({...row, listItemName: formatNameWithModel(row)})),
      }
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
  picture: toMediaUrl(text(entry.goodsImage)),
  fromPrice: text(entry.displayMinPrice),
  price: text(entry.displayPrice),
  link: text(entry.skip),
})

function toFaultyDevice(device: Subject): Subject {
  const fault = faultTextKeys[text(device.errorType)]
  return {...device, deviceName: device.name, deviceModel: fault && t(fault)}
}
