import {mockHost} from '@app/workbench/test/mockHost'
import {NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import type {DeviceTemplate, MatchingRule} from './findRoute'
import {getInitRouteInfo} from './getInitRouteInfo'

const template: DeviceTemplate = {
  id: 't1',
  pages: [
    {pageId: 'empty'},
    {
      pageId: 'p1',
      main: {children: [{component: 'List', children: [{component: 'Lamp', name: 'inner'}]}, {component: 'Lamp'}]},
    },
    {
      pageId: 'p2',
      main: {
        children: [
          {component: 'Video'},
          {component: 'Video', name: 'cam', props: [{value: 0}, {value: 'b'}, {value: {mode: 'night'}}]},
        ],
      },
    },
  ],
}
const rule = (id: string, output: Partial<MatchingRule['output']>, more: Partial<MatchingRule> = {}): MatchingRule => ({
  weight: 1,
  type: 'component',
  input: {id},
  output: {mode: 'page', resultType: 'page', ...output},
  ...more,
})
const createDirectOutput = (option: string) => ({mode: 'direct', option})
const createAttributeOutput = (option: string) => ({mode: 'attribute', option})
const createParamRule = (words: string) => ({type: 'component_param', input: {id: 'Video', params: {any: words}}})

function open(content: unknown, id: string | number = 1001) {
  const host = mockHost()
  const text = content === undefined ? undefined : JSON.stringify({content, hashCode: 'h'})
  NativeModules.MVAsyncStorage = {
    multiGet: (_space: string, [key]: string[], done: (errors: null, pairs: unknown) => void) =>
      done(null, [[key, text]]),
  }
  return {route: getInitRouteInfo(id, template, 'panel'), records: host.records}
}
const createConfig = (rules: MatchingRule[]) => ({routeRules: [{id: '1001', version: 'v1', desc: 'lamps', rules}]})

test.each([
  [
    'uses the matching rule with the highest weight',
    [
      rule('List', createDirectOutput('light')),
      rule('Video', createDirectOutput('heavy'), {weight: 5}),
      rule('Lamp', createDirectOutput('middle'), {weight: 3}),
    ],
    'heavy',
  ],
  ["searches a node's children before its next sibling", [rule('Lamp', createAttributeOutput('name'))], 'inner'],
  [
    'matches a parameter that equals a prop value',
    [rule('Video', createAttributeOutput('name'), createParamRule('a, b'))],
    'cam',
  ],
  [
    "matches a parameter found in a prop's object value",
    [rule('Video', createAttributeOutput('name'), createParamRule('night'))],
    'cam',
  ],
  [
    'uses the first attribute path that has a value',
    [rule('Video', createAttributeOutput('none.at.all, props.1.value'), createParamRule('b'))],
    'b',
  ],
  [
    'falls back to the page ID if the value is 0',
    [rule('Video', createAttributeOutput('props.0.value, name'), createParamRule('b'))],
    'p2',
  ],
  ['returns the page ID in any other mode', [rule('Video', {})], 'p2'],
])('%s', async (_case, rules, value) => {
  const {route, records} = open(createConfig(rules))
  expect(await route).toEqual({resultType: 'page', value})
  expect(records).toEqual([
    {
      event: 'Tracking',
      event_id: 'f_device_agent_route',
      device_protocol_id: 1001,
      module: 'panel',
      result_type: 'page',
      result_value: value,
      version: 'v1',
      rule_desc: 'lamps',
      template_id: 't1',
      msg: '',
      content_hash: 'h',
    },
  ])
})

test.each([
  ['no stored config', undefined, 'deviceMapping 缓存数据获取失败'],
  ['a stored config without content', null, 'deviceMapping 缓存数据获取失败'],
  ['no rule for the protocol', {routeRules: []}, '未找到 id 为 1001 的 routeRule'],
  ['no matching component', createConfig([rule('Door', {})]), '未找到匹配的组件，id: 1001'],
])('%s: rejects and tracks the error', async (_case, content, msg) => {
  const {route, records} = open(content)
  await expect(route).rejects.toThrow(msg)
  expect(records).toMatchObject([{msg, result_type: '', result_value: ''}])
})

test('rejects immediately, without tracking, if the protocol ID is missing', async () => {
  const {route, records} = open(undefined, '')
  await expect(route).rejects.toThrow('deviceProtocolId 不能为空')
  expect(records).toEqual([])
})
