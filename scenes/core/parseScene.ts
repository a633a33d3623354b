import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecord, parseRecords} from './parseRecord'
import type {MatchType, SceneInfo} from './types'

/**
 * Parses a scene from the server, a cache or the launch parameters, given as an object or as a JSON string. Invalid
 * fields get their defaults, unknown fields are kept.
 */
export function parseScene(raw: unknown): SceneInfo {
  const record = toRecord(raw) ?? {}
  const scene: SceneInfo = {
    ...record,
    name: parseString(record.name),
    picture: parseString(record.picture),
    smartType: (parseString(record.smartType) || 'scene') as SceneInfo['smartType'],
    homeType: parseString(record.homeType) || 'customize',
    showHomepage: isFlagSet(record.showHomepage),
    matchType: parseMatchType(record.matchType),
    statusMatchType: parseMatchType(record.statusMatchType),
    conditionList: parseItems(record.conditionList),
    statusConditionList: parseItems(record.statusConditionList),
    actionList: parseItems(record.actionList),
    precondition: parsePrecondition(record.precondition),
  }
  if ('enable' in record) scene.enable = isFlagSet(record.enable)
  return scene
}

/** Whether a flag is on. The server sends flags as booleans, numbers or strings. */
export const isFlagSet = (value: unknown): boolean => [true, 1, '1', 'true'].includes(value as string)

const parseMatchType = (value: unknown): MatchType => (value === 'ALL' ? 'ALL' : 'ANY')

/** Parses a list of conditions or actions. */
const parseItems = <T extends object>(list: unknown): T[] =>
  parseRecords<T>(list).map(item => ({properties: {}, ...item}))

function parsePrecondition(value: unknown): SceneInfo['precondition'] {
  // Automations with a schedule have an empty string here.
  if (value === '') return ''
  return parseRecord(toRecord(value) ?? {})
}
