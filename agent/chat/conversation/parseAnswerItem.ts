import {t} from '@app/runtime/i18n/t'
import {parseString} from '@app/runtime/parse/fields'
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
  const options = toRecords<AnswerChip>(answers).map(option => ({...option, answer: parseString(option.answer)}))
  const shown = options.filter(({answer}) => answer)
  return shown.length ? shown : toStrings(answerList).flatMap(answer => (answer ? {answer} : []))
}

function parseItemData(type: string | undefined, data: Fields): AnswerItem {
  switch (type) {
    case 'text':
      return {kind: 'text', content: parseString(data.content)}
    case 'markdown':
      return parseMarkdownItem(data.content)
    case 'richText':
      return {kind: 'html', html: parseString(data.content), host: parseString(data.host)}
    case 'activity':
      return {
        kind: 'banner',
        urlType: parseString(data.urlType),
        url: parseString(data.url),
        image: toMediaUrl(parseString(data.activityPic)),
      }
    case 'routeModel': {
      const variant = data.routeModelType === 'light' ? 'light' : 'common'
      return {kind: 'link', label: parseString(data.label), url: parseString(data.url), variant}
    }
    case 'selectEntity':
      return parseEntities(data)
    default:
      return {kind: 'unknown'}
  }
}

/** Parses content that the server labels as markdown. If there is no markdown in it, it becomes plain text. */
function parseMarkdownItem(given: unknown): AnswerItem {
  const content = parseString(given)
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
  const list = {kind: 'pick', subjects} as const
  const toExecute = {...list, tapAction: 'execute', all: Boolean(executeAll), search: true} as const
  const toOpen = {
    ...list,
    subjectKind: 'device',
    tapAction: 'jump',
    all: false,
    search: enableSearch !== false,
  } as const
  switch (entityType) {
    case 'goods':
      return {kind: 'goods', goods: subjects.map(toGoods), moreUrl: parseString(moreUrl)}
    case 'deviceRoute':
      return {
        kind: 'links',
        subjectKind: 'device',
        rows: subjects.map(row => ({...row, listItemName: formatNameWithModel(row)})),
      }
    case 'familyRoute':
      return {kind: 'links', subjectKind: 'family', rows: subjects.map(row => ({...row, listItemName: row.name ?? ''}))}
    case 'device':
    case 'family':
      return {...toExecute, subjectKind: entityType}
    case 'scene':
      return {...toExecute, subjectKind: 'scene', all: false}
    case 'deviceRoute2':
      return toOpen
    case 'errorDevice':
      return {...toOpen, subjects: subjects.map(toFaultyDevice)}
    default:
      return {kind: 'unknown'}
  }
}

const toGoods = (entry: Subject) => ({
  name: parseString(entry.goodsName),
  image: toMediaUrl(parseString(entry.goodsImage)),
  fromPrice: parseString(entry.displayMinPrice),
  price: parseString(entry.displayPrice),
  link: parseString(entry.skip),
})

function toFaultyDevice(device: Subject): Subject {
  const fault = faultTextKeys[parseString(device.errorType)]
  return {...device, deviceName: device.name, deviceModel: fault && t(fault)}
}
