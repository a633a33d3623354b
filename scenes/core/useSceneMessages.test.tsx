import {renderHook} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useSceneMessages} from './useSceneMessages'

vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: () => true}))

const message = {messageType: 'refreshList', familyId: 'f1'}
const notice = {type: 'siriShortcutChange'}

test.each<[string, unknown, boolean, unknown[]]>([
  ['a record', message, false, [message]],
  ['its text', JSON.stringify(message), false, [message]],
  ['wrapped, where that is expected', {param: JSON.stringify(message)}, true, [message]],
  ['wrapped, where it is not', {param: message}, false, []],
  ["a host's notice", notice, false, [notice]],
  ['one that nobody waits for', {messageType: 'selectScene'}, false, []],
  ['no record at all', 'hello', true, []],
])('hears %s', (_case, payload, wrapped, expected) => {
  const heard: unknown[] = []
  const take = (message: unknown) => heard.push(message)
  const {unmount} = renderHook(() => useSceneMessages({refreshList: take, siriShortcutChange: take}, {wrapped}))
  DeviceEventEmitter.emit('smartScene', payload)
  unmount()
  DeviceEventEmitter.emit('smartScene', payload)
  expect(heard).toEqual(expected)
})
