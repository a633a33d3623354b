import {reportError} from '@app/runtime/errors/reportError'
import type {AgentHistoryRecord, AgentResultItem} from '../../core/serverTypes'
import {nameWithModel} from '../../core/subjectName'
import type {Subject} from '../../core/types'
import {mediaAddress} from '../messages/rich/mediaAddress'
import type {AnswerOption, CardName, Entry, FoundMessage, Item, MediaBlock, Option, OptionGroup, Tools} from './entries'
import {listOf, textOf} from './readFields'
import {htmlItem, markdownItem, toItem} from './toItem'
import {toolsOf} from './toolsOf'

type Fields = Record<string, unknown>

const cards: readonly unknown[] = [
  'deviceSetting',
  'commonFunction',
  'accountManagement',
  'searchCard',
  'customerService',
  'smartScene',
] satisfies CardName[]

/** A row of earlier conversations; nothing for records that are never shown. */
export function historyEntry(record: AgentHistoryRecord): Entry | undefined {
  const {id, type, message, msgType, createTime, score, agent, visible} = record
  const place = {id: String(id), at: createTime}
  if (cards.includes(msgType)) return {...place, kind: 'card', card: msgType as CardName, questions: []}
  if (Number(msgType ?? 0) !== 0) return undefined
  if (type === 'USER') {
    const question = {...place, kind: 'question', ask: {content: message ?? ''}, failed: false} as const
    return agent && !visible ? {...question, hidden: true} : question
  }
  if (type !== 'AI') return undefined
  const {items, tools} = readResult(record)
  return {
    ...place,
    kind: 'answer',
    history: true,
    stage: 'done',
    thinking: '',
    queryId: '',
    messageId: '',
    recommends: [],
    score,
    items,
    tools,
  }
}

interface Result {
  items: readonly Item[]
  tools: Tools
}
const one = (item: Item, tools: Tools = 'rate'): Result => ({items: [item], tools})
const empty: Result = {items: [], tools: 'rate'}

function readResult({resultType, result, agent}: AgentHistoryRecord): Result {
  if (resultType !== 'choice' && resultType !== 'action' && !agent) return empty
  try {
    const body: unknown = JSON.parse(result ?? '')
    if (resultType === 'choice') return one(readChoice(body as Fields))
    if (resultType === 'action') return readAction(body as Fields)
    const items = listOf<AgentResultItem>(body).map(toItem)
    return {items, tools: toolsOf(items)}
  } catch (failure) {
    // Only this record stays empty: the server does not send its neighbours again.
    reportError(failure)
    return empty
  }
}

function readChoice({message, choices}: Fields): Item {
  const content = textOf(message)
  if (!choices) return {kind: 'text', content}
  const options = listOf<Fields>(choices).map(({description}) => ({text: textOf(description), params: {}}))
  return {kind: 'options', tap: 'choose', groups: [{content, options}]}
}

function readAction(body: Fields): Result {
  const content = textOf(body.content)
  switch (body.type) {
    case 'text':
      return one({kind: 'text', content})
    case 'action': {
      const action = record(body.actionData)
      const fields = {deviceName: textOf(action.deviceName), content: textOf(action.content)}
      return one({kind: 'action', ...fields, detail: textOf(action.detail)}, 'copy')
    }
    case 'clarify':
      return readClarify(content, record(body.clarifyData))
    case 'route': {
      const groups = listOf<Fields>(body.contents).map(({content, urlRoute}) => ({
        content: textOf(content),
        options: listOf<Option>([urlRoute]),
      }))
      return one({kind: 'options', tap: 'jump', groups})
    }
    case 'message':
      return one(readSearch(record(body.messageData)), 'copy')
    case 'richMsg':
      return one({kind: 'media', blocks: listOf<Fields>(body.mediaList).map(readBlock)}, 'copy')
    case 'kefuText':
      return one(readSupport(record(body.customerResult)))
    case 'scene':
      return one(readScene(content, record(body.sceneData)))
    default:
      return empty
  }
}

const record = (value: unknown) => Object(value ?? {}) as Fields

const toOption = (device: Subject): Option => ({...device, text: textOf(device.text) || nameWithModel(device)})

function readClarify(question: string, data: Fields): Result {
  const {actionType, paramType, batchEnable = true, showOffline} = data
  const subjects = listOf<Subject>(data.list)
  if (actionType === 'route') {
    const options = subjects.map(device => ({text: nameWithModel(device), url: device.url}))
    return one({kind: 'options', tap: 'jump', groups: [{content: question, options}]})
  }
  const list = {kind: 'pick', tap: 'execute', subjects, question, search: true, offlineApart: false} as const
  switch (paramType) {
    case 'deviceInfo':
    case 'channelInfo':
      return one({...list, of: 'device', all: Boolean(batchEnable), offlineApart: !showOffline}, 'copy')
    case 'familyInfo':
      return one({...list, of: 'family', all: Boolean(batchEnable)}, 'copy')
    case 'sceneInfo':
      return one({...list, of: 'scene', all: false})
    default:
      return empty
  }
}

const readSearch = ({content, target, contents, showTip}: Fields): Item => ({
  kind: 'search',
  content: textOf(content),
  target: textOf(target),
  results: listOf<Fields>(contents).map(({deviceName, content, urlRoute}) => ({
    deviceName: textOf(deviceName),
    content: textOf(content),
    link: urlRoute as FoundMessage['link'],
  })),
  tip: Boolean(showTip),
})

function readBlock({type, content, route}: Fields): MediaBlock {
  const texts = listOf(content).map(textOf)
  if (type === 'image' || type === 'video')
    return {type, addresses: texts.map(address => mediaAddress(address)).filter(Boolean)}
  if (type === 'route') return {type, routes: listOf<Fields>([route].flat()).map(readRoute)}
  return {type: 'text', lines: type === 'text' ? texts : []}
}

const readRoute = ({type, url, content}: Fields) => ({type: textOf(type), url: textOf(url), content: textOf(content)})

/** An answer of the customer service. */
function readSupport(answer: Fields): Item {
  const chips = listOf<string>(answer.answerList).map((text): AnswerOption => ({answer: text}))
  if (answer.msgType === 'richText') return {...htmlItem(answer), chips}
  if (answer.msgType === 'markdown') return {...markdownItem(answer.content), chips}
  return {kind: answer.msgType === 'text' ? 'text' : 'unknown', content: textOf(answer.content), chips} as Item
}

function readScene(content: string, {canCreate, deviceName, condition, urlRoute, clarifyData}: Fields): Item {
  const devices = listOf<Subject>(record(clarifyData).list)
  const link = record(urlRoute) as Option
  const groups: OptionGroup[] = []
  if (devices.length) groups.push({content, options: devices.map(toOption)})
  else if (urlRoute && link.text !== '') groups.push({content, options: [{text: textOf(link.text), url: link.url}]})
  const scene = {canCreate: Boolean(canCreate), deviceName: textOf(deviceName), condition: textOf(condition)}
  return {kind: 'options', tap: 'jump', groups, scene}
}
