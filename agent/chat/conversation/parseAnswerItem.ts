/*
 * Converts one item of a server answer into a typed item for the chat. The item's `type` decides
 * how its `data` is read, and `selectEntity` branches again on `entityType` into goods, links or a
 * list to pick from. Chips are read from the same `data` in a separate step and added to whatever
 * item came out. Types that aren't recognized become `unknown` items instead of throwing, so their
 * chips still reach the user.
 */
import {t} from '@app/runtime/i18n/t'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {parseSubjects} from '../../core/parseSubjects'
import type {AgentResultItem} from '../../core/serverTypes'
import type {Subject} from '../../core/types'
import {isMarkdown} from '../messages/rich/isMarkdown'
import {toMediaUrl} from '../messages/rich/toMediaUrl'
import type {AnswerChip, AnswerItem, Goods} from './entries'
import {toStrings} from './toStrings'

type Fields = Record<string, unknown>

/** Parses a part of an answer, with the suggested replies under it. */
export function parseAnswerItem({type, data}: AgentResultItem): AnswerItem {
  // If `toRecord` yields nothing, parsing goes on without fields, so the item keeps its place in
  // the answer.
  const fields = toRecord(data) ?? {}
  const item = parseItemData(type, fields)
  const chips = parseChips(fields)
  // Leaves the `chips` key out when there are none.
  return chips.length > 0 ? {...item, chips} : item
}

/** Parses suggested replies, which are objects in `answers` or strings in `answerList`. */
function parseChips({answers, answerList}: Fields): readonly AnswerChip[] {
  // Converts each `answer` before filtering, so one that turns into an empty string is dropped
  // too. The chip's other fields are kept.
  const chips = toRecords<AnswerChip>(answers)
    .map(chip => ({...chip, answer: parseString(chip.answer)}))
    .filter(({answer}) => answer !== '')
  // The two lists are never merged. `answerList` counts only if `answers` leaves no usable chip,
  // which includes a list of blank ones.
  if (chips.length > 0) return chips
  return toStrings(answerList)
    .filter(answer => answer !== '')
    .map(answer => ({answer}))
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
      // Narrows the server's value to two variants, so a missing or new one is shown as `common`.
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
function parseMarkdownItem(rawContent: unknown): AnswerItem {
  const content = parseString(rawContent)
  // The choice affects only `kind`, and the content is passed on unchanged. For example, `plain`
  // has no markup and becomes a `text` item.
  return {kind: isMarkdown(content) ? 'markdown' : 'text', content}
}

function parseEntities({entityType, listData, moreUrl, executeAll, enableSearch}: Fields): AnswerItem {
  switch (entityType) {
    case 'goods':
      return {kind: 'goods', goods: toRecords<Fields>(listData).map(parseGoods), moreUrl: parseString(moreUrl)}
    case 'deviceRoute':
      return {kind: 'links', subjectKind: 'device', rows: parseSubjects(listData, 'device')}
    case 'familyRoute':
      return {kind: 'links', subjectKind: 'family', rows: parseSubjects(listData, 'family')}
    case 'device':
    case 'family':
    case 'scene':
      // `entityType` can serve as `subjectKind` because the three case labels are subject kinds as
      // well. Picking all needs `executeAll` and is ruled out for scenes: `scene` with
      // `executeAll: true` still gives `canPickAll: false`.
      return {
        kind: 'pick',
        subjectKind: entityType,
        tapAction: 'execute',
        subjects: parseSubjects(listData, entityType),
        canPickAll: entityType !== 'scene' && Boolean(executeAll),
        search: true,
      }
    // This list and the one of faulty devices open pages instead of executing something, so all
    // devices can't be picked at once. Their search stays on unless `enableSearch` is exactly
    // `false`, so leaving it out keeps it.
    case 'deviceRoute2':
      return buildDevicePageList(parseSubjects(listData, 'device'), enableSearch)
    case 'errorDevice':
      return buildDevicePageList(parseFaultyDevices(listData), enableSearch)
    default:
      return {kind: 'unknown'}
  }
}

/** Builds a list of devices whose pages open on a tap. */
const buildDevicePageList = (devices: readonly Subject[], enableSearch: unknown): AnswerItem => ({
  kind: 'pick',
  subjectKind: 'device',
  tapAction: 'jump',
  subjects: devices,
  canPickAll: false,
  search: enableSearch !== false,
})

/**
 * Prices stay strings as the server formatted them, so they aren't fit for arithmetic.
 */
const parseGoods = (goods: Fields): Goods => ({
  name: parseString(goods.goodsName),
  image: toMediaUrl(parseString(goods.goodsImage)),
  fromPrice: parseString(goods.displayMinPrice),
  price: parseString(goods.displayPrice),
  link: parseString(goods.skip),
})

/** Translation keys for the fault shown below a device's name, by `errorType`. */
const faultTextKeys: Record<string, string> = {
  lowBattery: 'agent_welcome_page_security_low_battery',
  sdAbnormality: 'agent_welcome_page_security_sd_abnormal',
  offline: 'common_tip_deviceoffline',
}

/** Parses a list that has a device once per fault. The fault replaces the device's model. */
function parseFaultyDevices(list: unknown): Subject[] {
  const devices = toRecords<Fields>(list).map(device => {
    // A missing or unknown `errorType` finds no key here.
    const faultTextKey = faultTextKeys[parseString(device.errorType)]
    // The new fields come after the spread, so they replace the server's. Without a key
    // `deviceModel` becomes undefined, which still hides the model: a device with model `K2` and
    // an unknown fault shows neither.
    return {...device, deviceName: device.name, deviceModel: faultTextKey && t(faultTextKey)}
  })
  // The fault is put in place before this call, so it takes the path that a model would take into
  // the subject.
  return parseSubjects(devices, 'device')
}
