import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseSubjects} from '../../core/parseSubjects'
import type {Subject} from '../../core/types'
import {toMediaUrl} from '../messages/rich/toMediaUrl'
import type {AnswerEntry, AnswerItem, FoundMessage, LinkGroup, MediaBlock} from './entries'
import {parseAnswerItem} from './parseAnswerItem'
import {toStrings} from './toStrings'

// Answers in the history may still have one of two older formats: a choice, or an action of one of many types.

export type AnswerContent = Pick<AnswerEntry, 'items' | 'buttons'>

export const emptyAnswer: AnswerContent = {items: [], buttons: 'rate'}
const toRatableAnswer = (item: AnswerItem): AnswerContent => ({items: [item], buttons: 'rate'})
const toCopyableAnswer = (item: AnswerItem): AnswerContent => ({items: [item], buttons: 'all'})

type Fields = Record<string, unknown>
const toFields = (value: unknown): Fields => toRecord(value) ?? {}

export function parseOlderChoice({message, choices}: Fields): AnswerContent {
  const content = parseString(message)
  if (!choices) return toRatableAnswer({kind: 'text', content})
  const texts = toRecords<Fields>(choices).map(({description}) => parseString(description))
  return toRatableAnswer({kind: 'choices', question: content, choices: texts.map(text => ({text, params: {}}))})
}

export function parseOlderAction(body: Fields): AnswerContent {
  const content = parseString(body.content)
  switch (body.type) {
    case 'text':
      return toRatableAnswer({kind: 'text', content})
    case 'action':
      return toCopyableAnswer(parseDeviceAction(toFields(body.actionData)))
    case 'clarify':
      return parseClarification(content, toFields(body.clarifyData))
    case 'route':
      return toRatableAnswer({kind: 'linkGroups', groups: toRecords<Fields>(body.contents).map(parseLinkGroup)})
    case 'message':
      return toCopyableAnswer(parseSearchResults(toFields(body.messageData)))
    case 'richMsg':
      return toCopyableAnswer({kind: 'media', blocks: toRecords<Fields>(body.mediaList).map(parseMediaBlock)})
    case 'kefuText': {
      // An answer from customer service.
      const data = toFields(body.customerResult)
      return toRatableAnswer(parseAnswerItem({type: parseString(data.msgType), data}))
    }
    case 'scene':
      return toRatableAnswer(parseScene(content, toFields(body.sceneData)))
    default:
      return emptyAnswer
  }
}

const parseDeviceAction = ({deviceName, content, detail}: Fields): AnswerItem => ({
  kind: 'action',
  deviceName: parseString(deviceName),
  content: parseString(content),
  detail: parseString(detail),
})

/** Parses a question about which devices, homes or scenes the user meant. */
function parseClarification(question: string, data: Fields): AnswerContent {
  const {list, actionType, paramType, batchEnable = true, showOffline} = data
  if (actionType === 'route')
    return toRatableAnswer({kind: 'linkGroups', groups: [{question, links: parseSubjects(list, 'device')}]})

  const pickFields = {kind: 'pick', tapAction: 'execute', question, search: true} as const
  const canPickAll = Boolean(batchEnable)
  switch (paramType) {
    case 'deviceInfo':
    case 'channelInfo': {
      const devices = parseSubjects(list, 'device')
      const pickDevices = {...pickFields, subjectKind: 'device', canPickAll} as const
      if (showOffline) return toCopyableAnswer({...pickDevices, subjects: devices})
      const online = devices.filter(device => !device.isOffline)
      const offline = devices.filter(device => device.isOffline)
      return toCopyableAnswer({...pickDevices, subjects: online, offline})
    }
    case 'familyInfo': {
      const homes = parseSubjects(list, 'family')
      return toCopyableAnswer({...pickFields, subjectKind: 'family', subjects: homes, canPickAll})
    }
    case 'sceneInfo': {
      const scenes = parseSubjects(list, 'scene')
      return toRatableAnswer({...pickFields, subjectKind: 'scene', subjects: scenes, canPickAll: false})
    }
    default:
      return emptyAnswer
  }
}

function parseLinkGroup({content, urlRoute}: Fields): LinkGroup {
  // `toRecords` drops a missing link. The group is then shown with its text only.
  const routes = toRecords<Fields>([urlRoute])
  return {question: parseString(content), links: routes.map(toNamedLink)}
}

const toNamedLink = ({text, url}: Fields): Subject => ({name: parseString(text), link: url})

const parseSearchResults = ({content, target, contents, showTip}: Fields): AnswerItem => ({
  kind: 'search',
  content: parseString(content),
  target: parseString(target),
  results: toRecords<Fields>(contents).map(parseFoundMessage),
  tip: Boolean(showTip),
})

function parseFoundMessage({deviceName, content, urlRoute}: Fields): FoundMessage {
  const {text, url} = toFields(urlRoute)
  return {
    deviceName: parseString(deviceName),
    content: parseString(content),
    link: {text: parseString(text), url: parseString(url)},
  }
}

function parseMediaBlock({type, content, route}: Fields): MediaBlock {
  switch (type) {
    case 'text':
      return {type, lines: toStrings(content)}
    case 'image':
    case 'video': {
      const addresses = toStrings(content).map(address => toMediaUrl(address))
      return {type, addresses: addresses.filter(address => address !== '')}
    }
    case 'route': {
      const routes = Array.isArray(route) ? route : [route]
      return {type, routes: toRecords<Fields>(routes).map(parseMediaRoute)}
    }
    default:
      return {type: 'text', lines: []}
  }
}

const parseMediaRoute = ({type, url, content}: Fields) => ({
  type: parseString(type),
  url: parseString(url),
  content: parseString(content),
})

function parseScene(question: string, data: Fields): AnswerItem {
  const {canCreate, deviceName, condition, urlRoute, clarifyData} = data
  return {
    kind: 'linkGroups',
    groups: parseSceneLinks(question, urlRoute, toFields(clarifyData).list),
    scene: {
      canCreate: Boolean(canCreate),
      deviceName: parseString(deviceName),
      condition: parseString(condition),
    },
  }
}

/** Returns links to the devices that a scene may be for or, if there are none, the link to create the scene. */
function parseSceneLinks(question: string, urlRoute: unknown, deviceList: unknown): LinkGroup[] {
  const devices = parseSubjects(deviceList, 'device')
  if (devices.length > 0) return [{question, links: devices.map(applyOwnText)}]
  const link = toFields(urlRoute)
  if (!urlRoute || link.text === '') return []
  return [{question, links: [toNamedLink(link)]}]
}

/** A device offered for a scene may bring a text of its own, which replaces its name and model. */
function applyOwnText(device: Subject): Subject {
  const text = parseString(device.record?.text)
  return text ? {name: text, link: device.link} : device
}
