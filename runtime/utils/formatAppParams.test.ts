import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {formatAppParams} from './formatAppParams'

const encodeJson = (record: object) => encodeURIComponent(JSON.stringify(record))

test.each([
  [
    'prefers `enter_from` from `trackParam`',
    {trackParam: encodeJson({enter_from: 'push'}), ext: '{"enter_from":"list","deviceId":"d1","productId":"-1"}'},
    {
      enter_from: 'push',
      deviceId: 'd1',
      productId: '',
      extProps: '{"enter_from":"list","deviceId":"d1","productId":"-1"}',
    },
  ],
  [
    'reads `enter_from` and the device hash from `props`',
    {props: encodeJson({p: 'hash', enter_from: 'device'}), enter_from: 'host', moduleName: 'A'},
    {enter_from: 'device', deviceHashKey: 'hash', moduleName: 'A', productId: ''},
  ],
  [
    'prefers `extendParam` to `ext`',
    {extendParam: encodeJson({productId: 'p1'}), ext: '{"a":1}'},
    {productId: 'p1', enter_from: '', extProps: encodeJson({productId: 'p1'})},
  ],
  ['ignores an array in `ext`', {ext: '[1]', enter_from: 'host'}, {enter_from: 'host', extProps: '[1]', productId: ''}],
])('launch parameters: %s', (_case, props, expected) => {
  mockHost()
  expect(formatAppParams(props)).toEqual(expected)
})
