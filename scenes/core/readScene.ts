import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {readRow, readRows} from './readRow'
import type {MatchType, SceneInfo} from './types'

/**
 * Parses a scene from the server, a cache or the opener, either as an object or as a JSON string. Invalid fields get
 * their defaults, unknown fields are kept.
 */
export function readScene(raw: unknown): SceneInfo {
  const record = recordOf(raw) ?? {}
  return {
    ...record,
    name: text(record.name),
    picture: text(record.picture),
    smartType: (text(record.smartType) || 'scene') as SceneInfo['smartType'],
    homeType: text(record.homeType) || 'customize',
    ...('enable' in record && {enable: isOn(record.enable)}),
    showHomepage: isOn(record.showHomepage),
    matchType: matchType(record.matchType),
    statusMatchType: matchType(record.statusMatchType),
    conditionList: items(record.conditionList),
    statusConditionList: items(record.statusConditionList),
    actionList: items(record.actionList),
    precondition: record.precondition === '' ? '' : readRow(recordOf(record.precondition) ?? {}),
  }
}

/** Whether a flag is on. The server sends flags as booleans, numbers or strings. */
export const isOn = (value: unknown): boolean => [true, 1, '1', 'true'].includes(value as string)

const matchType = (value: unknown): MatchType => (value === 'ALL' ? 'ALL' : 'ANY')

/** Parses a list of conditions or actions. */
const items = <T extends object>(list: unknown): T[] => readRows<T>(list).map(item => ({properties: {}, ...item}))
