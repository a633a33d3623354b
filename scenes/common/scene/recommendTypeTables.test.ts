import english from '@app/texts/scenes/en'
import {expect, test} from 'vitest'
import {AllActionTypes, AllConditionTypes, RecommendSceneSupportType} from './recommendTypeTables'

const templates = Object.values(RecommendSceneSupportType)

test.each<[string, (string | undefined)[]]>([
  ['names of templates', templates.map(template => template?.local_nameKey)],
  ['descriptions of templates', templates.map(template => template?.local_descKey)],
  ['names of conditions', Object.values(AllConditionTypes).map(type => type?.local_conditionNameKey)],
  ['names of actions', Object.values(AllActionTypes).map(type => type?.local_actionNameKey)],
])('the %s exist in English', (_case, keys) => {
  expect(keys).not.toEqual([])
  expect(keys.filter(key => !key || !(key in english))).toEqual([])
})
