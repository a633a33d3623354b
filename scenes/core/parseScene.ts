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
  return {
    ...record,
    name: parseString(record.name),
    picture: parseString(record.picture),
    smartType: (parseString(record.smartType) || 'scene') as SceneInfo['smartType'],
    homeType: parseString(record.homeType) || 'customize',
    ...('enable' in record && {enable: isFlagSet(record.enable)}),
    showHomepage: isFlagSet(record.showHomepage),
    matchType: matchType(record.matchType),
    statusMatchType: matchType(record.statusMatchType),
    conditionList: items(record.conditionList),
    statusConditionList: items(record.statusConditionList),
    actionList: items(record.actionList),
    precondition: record.precondition === '' ? '' : parseRecord(toRecord(record.precondition) ?? {}),
  }
}

/** Whether a flag is on. The server sends flags as booleans, numbers or strings. */
export const isFlagSet = (value: unknown): boolean => [true, 1, '1', 'true'].includes(value as string)

const matchType = (value: unknown): MatchType => (value === 'ALL' ? 'ALL' : 'ANY')

/** Parses a list of conditions or actions. */
const items = <T extends object>(list: unknown): T[] => parseRecords<T>(list).map(item => ({properties: {}, ...item}))
