import {mockHost} from '@app/workbench/test/mockHost'
import {NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import {getInitRouteInfo} from './unusedGetInitRouteInfo'

const template = {id: 't1', pages: [{pageId: 'page1', main: {children: [{component: 'Lamp'}]}}]}

/** Returns a config whose only rule, for devices with the protocol 1001, opens the page that contains a component. */
function createConfig(component: string) {
  const output = {mode: 'page', resultType: 'page'}
  const rule = {weight: 1, type: 'component', input: {id: component}, output}
  return {content: {routeRules: [{id: '1001', version: 'v1', desc: 'lamps', rules: [rule]}]}, hashCode: 'h'}
}

/** Fakes a host app that has stored this config on the phone. */
function mockHostWithConfig(config?: object) {
  NativeModules.MVAsyncStorage = {
    multiGet: (_space: string, [key]: string[], done: (errors: null, pairs: unknown) => void) =>
      done(null, [[key, config && JSON.stringify(config)]]),
  }
  return mockHost()
}

test('finds the route by the rules for the protocol of the device', async () => {
  mockHostWithConfig(createConfig('Lamp'))
  expect(await getInitRouteInfo(1001, template, 'panel')).toEqual({resultType: 'page', value: 'page1'})
})

test('tracks the route and the rule that it came from', async () => {
  const {records} = mockHostWithConfig(createConfig('Lamp'))
  await getInitRouteInfo(1001, template, 'panel')
  expect(records).toEqual([
    {
      event: 'Tracking',
      event_id: 'f_device_agent_route',
      device_protocol_id: 1001,
      module: 'panel',
      result_type: 'page',
      result_value: 'page1',
      version: 'v1',
      rule_desc: 'lamps',
      template_id: 't1',
      msg: '',
      content_hash: 'h',
    },
  ])
})

const NO_CONFIG = 'deviceMapping 缓存数据获取失败'
const NO_RULE = '未找到 id 为 1001 的 routeRule'
const NO_MATCH = '未找到匹配的组件，id: 1001'
const NO_PROTOCOL_ID = 'deviceProtocolId 不能为空'

test.each([
  ['no stored config', undefined, NO_CONFIG],
  ['a stored config without content', {content: null}, NO_CONFIG],
  ['no rule for the protocol', {content: {routeRules: []}}, NO_RULE],
  ['no matching component', createConfig('Door'), NO_MATCH],
])('rejects and tracks the error if there is %s', async (_case, config, msg) => {
  const {records} = mockHostWithConfig(config)
  await expect(getInitRouteInfo(1001, template, 'panel')).rejects.toThrow(msg)
  expect(records).toMatchObject([{msg, result_type: '', result_value: ''}])
})

test('rejects immediately, without tracking, if the protocol ID is missing', async () => {
  const {records} = mockHostWithConfig()
  await expect(getInitRouteInfo('', template, 'panel')).rejects.toThrow(NO_PROTOCOL_ID)
  expect(records).toEqual([])
})
