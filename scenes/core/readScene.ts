import type {MatchType, SceneInfo} from './types'

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A scene as the server, a cache or an opener gives it, also as JSON text. What can't be read counts as missing; unknown fields stay. */
export function readScene(raw: unknown): SceneInfo {
  const given = typeof raw === 'string' ? parsed(raw) : raw
  const record = isRecord(given) ? given : {}
  return {
    ...record,
    name: text(record.name),
    picture: text(record.picture),
    smartType: (record.smartType || 'scene') as SceneInfo['smartType'],
    homeType: text(record.homeType) || 'customize',
    showHomepage: isShown(record.showHomepage),
    matchType: matchType(record.matchType),
    statusMatchType: matchType(record.statusMatchType),
    conditionList: items(record.conditionList),
    statusConditionList: items(record.statusConditionList),
    actionList: items(record.actionList),
    precondition: record.precondition === '' || isRecord(record.precondition) ? record.precondition : {},
  }
}

/** The server says it as a boolean, a number or a text. */
export const isShown = (showHomepage: unknown): boolean => [true, 1, '1'].includes(showHomepage as string)

function parsed(json: string): unknown {
  try {
    return JSON.parse(json)
  } catch {
    return undefined
  }
}

const text = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')
const matchType = (value: unknown): MatchType => (value === 'ALL' ? 'ALL' : 'ANY')

const lists = ['exterior', 'channelProperties', 'channelExterior']

/** Conditions or actions. Rows read their properties and lists without looking whether they are there. */
function items<T>(list: unknown): T[] {
  if (!Array.isArray(list)) return []
  return list.filter(isRecord).map(item => {
    const read: Fields = {...item, properties: isRecord(item.properties) ? item.properties : {}}
    for (const name of lists) if (name in read && !Array.isArray(read[name])) read[name] = []
    return read as T
  })
}
