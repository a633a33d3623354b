/*
 * Turns a stored history record into a question, an answer or a card, or drops it. `msgType` and
 * `type` settle the kind of row first, and only answers go on to have their `result` decoded.
 * There `resultType` leads to a choice or an action, and otherwise the result is a list of items.
 * Each path returns its items together with the tools offered for them, and a failure on the way
 * ends in an empty answer.
 */
import {reportError} from '@app/runtime/errors/reportError'
import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {AgentHistoryRecord, AgentResultItem} from '../../core/serverTypes'
import {nameWithModel} from '../../core/subjectName'
import {subjectsOf} from '../../core/subjectsOf'
import type {Subject} from '../../core/types'
import {mediaAddress} from '../messages/rich/mediaAddress'
import type {CardName, Entry, FoundMessage, Item, MediaBlock, Option, OptionGroup, Tools} from './entries'
import {textsOf} from './textsOf'
import {toItem} from './toItem'
import {toolsOf} from './toolsOf'

type Fields = Record<string, unknown>

/**
 * Typed as `unknown[]` so that `includes` accepts any `msgType`, while `satisfies` still makes the
 * compiler reject a name that isn't a `CardName`.
 */
const cards: readonly unknown[] = [
  'deviceSetting',
  'commonFunction',
  'accountManagement',
  'searchCard',
  'customerService',
  'smartScene',
] satisfies CardName[]

/** Converts a history record to a row of the chat. Returns undefined for records that are never shown. */
export function historyEntry(record: AgentHistoryRecord): Entry | undefined {
  const {id, type, message, msgType, createTime, score, agent, visible} = record
  const place = {id: String(id), at: createTime}
  // Must come before the numeric check, as a name like `smartScene` converts to NaN and would be
  // dropped there. The cast holds because the list contains card names only.
  if (cards.includes(msgType)) return {...place, kind: 'card', card: msgType as CardName, questions: []}
  // A missing `msgType` and the string `'0'` both count as 0. A 1, or a word that converts to NaN,
  // drops the record.
  if (Number(msgType ?? 0) !== 0) return undefined
  if (type === 'USER') {
    const question = {...place, kind: 'question', ask: {content: text(message)}, failed: false} as const
    // Only records with `agent` can be hidden, and for them a missing `visible` hides the question
    // just as `false` does.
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

/**
 * Readers return the tools along with the items, as the tools depend on the kind of result and not
 * just on the items.
 */
interface Result {
  items: readonly Item[]
  tools: Tools
}
/**
 * The tools default to `rate`, so a reader that wants `copy` has to ask for it.
 */
const one = (item: Item, tools: Tools = 'rate'): Result => ({items: [item], tools})
/**
 * This object is shared, and its `items` array ends up in several entries, so neither may be
 * changed in place.
 */
const empty: Result = {items: [], tools: 'rate'}

function readResult({resultType, result, agent}: AgentHistoryRecord): Result {
  // Without `agent`, only the two named result types are read. A record that has both `agent` and
  // one of those types is still read by its `resultType`.
  if (resultType !== 'choice' && resultType !== 'action' && !agent) return empty
  // The conversion runs inside the `try` too, so an exception from a reader ends the same way as
  // invalid JSON.
  try {
    const body: unknown = JSON.parse(result ?? '')
    if (resultType === 'choice') return one(readChoice(record(body)))
    if (resultType === 'action') return readAction(record(body))
    const items = recordsOf<AgentResultItem>(body).map(toItem)
    // Only this format derives the tools from the converted items. The readers for choices and
    // actions name them directly.
    return {items, tools: toolsOf(items)}
  } catch (failure) {
    // Only this record stays empty: one malformed record must not hide the rest of the page.
    reportError(failure)
    return empty
  }
}

function readChoice({message, choices}: Fields): Item {
  const content = text(message)
  // Without `choices` there is only the message to show. An empty array is truthy, so it still
  // gives a group, but one without options.
  if (!choices) return {kind: 'text', content}
  const options = recordsOf<Fields>(choices).map(({description}) => ({text: text(description), params: {}}))
  return {kind: 'options', tap: 'choose', groups: [{content, options}]}
}

function readAction(body: Fields): Result {
  const content = text(body.content)
  switch (body.type) {
    case 'text':
      return one({kind: 'text', content})
    case 'action': {
      const action = record(body.actionData)
      const fields = {deviceName: text(action.deviceName), content: text(action.content)}
      return one({kind: 'action', ...fields, detail: text(action.detail)}, 'copy')
    }
    case 'clarify':
      return readClarify(content, record(body.clarifyData))
    case 'route': {
      // Wraps the single `urlRoute` in a list to reuse `recordsOf`. The option keeps its other
      // fields, and just its `text` is converted.
      const groups = recordsOf<Fields>(body.contents).map(({content, urlRoute}) => ({
        content: text(content),
        options: recordsOf<Option>([urlRoute]).map(option => ({...option, text: text(option.text)})),
      }))
      return one({kind: 'options', tap: 'jump', groups})
    }
    case 'message':
      return one(readSearch(record(body.messageData)), 'copy')
    case 'richMsg':
      return one({kind: 'media', blocks: recordsOf<Fields>(body.mediaList).map(readBlock)}, 'copy')
    case 'kefuText': {
      // An answer from customer service.
      const data = record(body.customerResult)
      // Reshapes the result into a list item, with `msgType` as its type, so that `toItem` also
      // reads its chips. Markdown content `plain` with the `answerList` `['Yes']` becomes a text
      // item with one chip.
      return one(toItem({type: text(data.msgType), data}))
    }
    case 'scene':
      return one(readScene(content, record(body.sceneData)))
    default:
      return empty
  }
}

/**
 * Falls back to an object without fields, so that the readers can destructure nested values that
 * are absent or malformed.
 */
const record = (value: unknown): Fields => recordOf(value) ?? {}

/**
 * The device's own `text` wins over the label built from its name and model. Its other fields stay
 * on the option.
 */
const toOption = (device: Subject): Option => ({...device, text: text(device.text) || nameWithModel(device)})

function readClarify(question: string, data: Fields): Result {
  // The default applies only if `batchEnable` is absent: then all devices can be picked, whereas
  // `null` or `false` turns that off.
  const {actionType, paramType, batchEnable = true, showOffline} = data
  const subjects = subjectsOf(data.list)
  // Checked before `paramType`, so a route gives links even for a type that the switch doesn't
  // know.
  if (actionType === 'route') {
    const options = subjects.map(device => ({text: nameWithModel(device), url: device.url}))
    return one({kind: 'options', tap: 'jump', groups: [{content: question, options}]})
  }
  // Defaults for the lists below. Only the device list overrides `offlineApart`, which is true
  // there unless `showOffline` is set.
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
  content: text(content),
  target: text(target),
  results: recordsOf<Fields>(contents).map(({deviceName, content, urlRoute}) => ({
    deviceName: text(deviceName),
    content: text(content),
    link: readLink(urlRoute),
  })),
  tip: Boolean(showTip),
})

function readLink(route: unknown): FoundMessage['link'] {
  // Renames the field, as `text` would otherwise shadow the helper that the next line calls.
  const {text: label, url} = record(route)
  return {text: text(label), url: text(url)}
}

function readBlock({type, content, route}: Fields): MediaBlock {
  const texts = textsOf(content)
  if (type === 'image' || type === 'video')
    return {type, addresses: texts.map(address => mediaAddress(address)).filter(Boolean)}
  // `[route].flat()` accepts a single route as well as a list: `r` and `[r]` both give `[r]`.
  if (type === 'route') return {type, routes: recordsOf<Fields>([route].flat()).map(readRoute)}
  // An unknown type becomes a text block without lines, so the list of blocks keeps one block per
  // record.
  return {type: 'text', lines: type === 'text' ? texts : []}
}

const readRoute = ({type, url, content}: Fields) => ({type: text(type), url: text(url), content: text(content)})

function readScene(content: string, {canCreate, deviceName, condition, urlRoute, clarifyData}: Fields): Item {
  const devices = subjectsOf(record(clarifyData).list)
  const link = record(urlRoute) as Option
  const groups: OptionGroup[] = []
  // Devices to choose from take precedence over the scene's own link. With neither, `groups` stays
  // empty, but the item still carries `scene`.
  if (devices.length) groups.push({content, options: devices.map(toOption)})
  else if (urlRoute && link.text !== '') groups.push({content, options: [{text: text(link.text), url: link.url}]})
  const scene = {canCreate: Boolean(canCreate), deviceName: text(deviceName), condition: text(condition)}
  return {kind: 'options', tap: 'jump', groups, scene}
}
