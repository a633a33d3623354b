import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {readRow, readRows} from './readRow'
import type {MatchType, SceneInfo} from './types'

/** A scene as the server, a cache or an opener gives it, also as JSON text. What can't be read counts as missing; unknown fields stay. */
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

/** The server says it as a boolean, a number or a text. */
export const isOn = (value: unknown): boolean => [true, 1, '1', 'true'].includes(value as string)

const matchType = (value: unknown): MatchType => (value === 'ALL' ? 'ALL' : 'ANY')

/** Conditions or actions. */
const items = <T extends object>(list: unknown): T[] => readRows<T>(list).map(item => ({properties: {}, ...item}))
