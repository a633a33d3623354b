import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseSubjects} from '../../core/parseSubjects'
import type {AgentHistoryRecord, AgentResultItem} from '../../core/serverTypes'
import type {Subject} from '../../core/types'
import {toMediaUrl} from '../messages/rich/toMediaUrl'
import type {AnswerButtons, AnswerItem, CardName, Entry, FoundMessage, LinkGroup, MediaBlock} from './entries'
import {getAnswerButtons} from './getAnswerButtons'
import {parseAnswerItem} from './parseAnswerItem'
import {toStrings} from './toStrings'

type Fields = Record<string, unknown>

const cardNames: readonly unknown[] = [
  'deviceSetting',
  'commonFunction',
  'accountManagement',
  'searchCard',
  'customerService',
  'smartScene',
] satisfies CardName[]

/** Converts a history record to a row of the chat. Returns undefined for records that are never shown. */
export function parseHistoryEntry(record: AgentHistoryRecord): Entry | undefined {
  const {id, type, message, msgType, createTime, score, agent, visible} = record
  const baseFields = {id: String(id), at: createTime}
  if (cardNames.includes(msgType)) return {...baseFields, kind: 'card', card: msgType as CardName, questions: []}
  if (Number(msgType ?? 0) !== 0) return undefined
  if (type === 'USER') {
    const question = {...baseFields, kind: 'question', ask: {content: parseString(message)}, failed: false} as const
    return agent && !visible ? {...question, hidden: true} : question
  }
  if (type !== 'AI') return undefined
  const {items, buttons} = parseResult(record)
  return {
    ...baseFields,
    kind: 'answer',
    history: true,
    stage: 'done',
    queryId: '',
    messageId: '',
    recommends: [],
    score,
    items,
    buttons,
  }
}

interface Result {
  items: readonly AnswerItem[]
  buttons: AnswerButtons
}
const one = (item: AnswerItem, buttons: AnswerButtons = 'rate'): Result => ({items: [item], buttons})
const empty: Result = {items: [], buttons: 'rate'}

function parseResult({resultType, result, agent}: AgentHistoryRecord): Result {
  if (resultType !== 'choice' && resultType !== 'action' && !agent) return empty
  try {
    const body: unknown = JSON.parse(result ?? '')
    if (resultType === 'choice') return one(parseChoice(record(body)))
    if (resultType === 'action') return parseAction(record(body))
    const items = toRecords<AgentResultItem>(body).map(parseAnswerItem)
    return {items, buttons: getAnswerButtons(items)}
  } catch (failure) {
    // Return an empty answer, as one malformed record must not hide the rest of the history.
    reportError(failure)
    return empty
  }
}

function parseChoice({message, choices}: Fields): AnswerItem {
  const content = parseString(message)
  if (!choices) return {kind: 'text', content}
  const texts = toRecords<Fields>(choices).map(({description}) => parseString(description))
  return {kind: 'choices', question: content, choices: texts.map(text => ({text, params: {}}))}
}

function parseAction(body: Fields): Result {
  const content = parseString(body.content)
  switch (body.type) {
    case 'text':
      return one({kind: 'text', content})
    case 'action': {
      const action = record(body.actionData)
      const fields = {deviceName: parseString(action.deviceName), content: parseString(action.content)}
      return one({kind: 'action', ...fields, detail: parseString(action.detail)}, 'copy')
    }
    case 'clarify':
      return parseClarification(content, record(body.clarifyData))
    case 'route': {
      const groups = toRecords<Fields>(body.contents).map(({content, urlRoute}) => ({
        question: parseString(content),
        links: toRecords<Fields>([urlRoute]).map(toNamedLink),
      }))
      return one({kind: 'linkGroups', groups})
    }
    case 'message':
      return one(parseSearchResults(record(body.messageData)), 'copy')
    case 'richMsg':
      return one({kind: 'media', blocks: toRecords<Fields>(body.mediaList).map(parseBlock)}, 'copy')
    case 'kefuText': {
      // An answer from customer service.
      const data = record(body.customerResult)
      return one(parseAnswerItem({type: parseString(data.msgType), data}))
    }
    case 'scene':
      return one(parseScene(content, record(body.sceneData)))
    default:
      return empty
  }
}

const record = (value: unknown): Fields => toRecord(value) ?? {}

const toNamedLink = ({text, url}: Fields): Subject => ({name: parseString(text), link: url})

function parseClarification(question: string, data: Fields): Result {
  const {actionType, paramType, batchEnable = true, showOffline} = data
  if (actionType === 'route')
    return one({kind: 'linkGroups', groups: [{question, links: parseSubjects(data.list, 'device')}]})

  const list = {kind: 'pick', tapAction: 'execute', question, search: true} as const
  switch (paramType) {
    case 'deviceInfo':
    case 'channelInfo': {
      const devices = parseSubjects(data.list, 'device')
      const item = {...list, subjectKind: 'device', subjects: devices, all: Boolean(batchEnable)} as const
      if (showOffline) return one(item, 'copy')
      const online = devices.filter(device => !device.isOffline)
      const offline = devices.filter(device => device.isOffline)
      return one({...item, subjects: online, offline}, 'copy')
    }
    case 'familyInfo': {
      const homes = parseSubjects(data.list, 'family')
      return one({...list, subjectKind: 'family', subjects: homes, all: Boolean(batchEnable)}, 'copy')
    }
    case 'sceneInfo':
      return one({...list, subjectKind: 'scene', subjects: parseSubjects(data.list, 'scene'), all: false})
    default:
      return empty
  }
}

const parseSearchResults = ({content, target, contents, showTip}: Fields): AnswerItem => ({
  kind: 'search',
  content: parseString(content),
  target: parseString(target),
  results: toRecords<Fields>(contents).map(({deviceName, content, urlRoute}) => ({
    deviceName: parseString(deviceName),
    content: parseString(content),
    link: parseLink(urlRoute),
  })),
  tip: Boolean(showTip),
})

function parseLink(route: unknown): FoundMessage['link'] {
  const {text: label, url} = record(route)
  return {text: parseString(label), url: parseString(url)}
}

function parseBlock({type, content, route}: Fields): MediaBlock {
  const texts = toStrings(content)
  if (type === 'image' || type === 'video')
    return {type, addresses: texts.map(address => toMediaUrl(address)).filter(Boolean)}
  if (type === 'route') return {type, routes: toRecords<Fields>([route].flat()).map(parseRoute)}
  return {type: 'text', lines: type === 'text' ? texts : []}
}

const parseRoute = ({type, url, content}: Fields) => ({
  type: parseString(type),
  url: parseString(url),
  content: parseString(content),
})

function parseScene(content: string, {canCreate, deviceName, condition, urlRoute, clarifyData}: Fields): AnswerItem {
  const devices = parseSubjects(record(clarifyData).list, 'device')
  const link = record(urlRoute)
  const groups: LinkGroup[] = []
  if (devices.length) groups.push({question: content, links: devices.map(applyOwnText)})
  else if (urlRoute && link.text !== '') groups.push({question: content, links: [toNamedLink(link)]})
  const scene = {canCreate: Boolean(canCreate), deviceName: parseString(deviceName), condition: parseString(condition)}
  return {kind: 'linkGroups', groups, scene}
}

/** A device offered for a scene may bring a text of its own, which replaces its name and model. */
function applyOwnText(device: Subject): Subject {
  const text = parseString(device.record?.text)
  return text ? {name: text, link: device.link} : device
}
