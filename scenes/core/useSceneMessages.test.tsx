import {renderHook} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useSceneMessages} from './useSceneMessages'

vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: () => true}))

const message = {messageType: 'refreshList', familyId: 'f1'}
const notice = {type: 'siriShortcutChange'}

test.each<[string, unknown, boolean, unknown[]]>([
  ['an object', message, false, [message]],
  ['a JSON string', JSON.stringify(message), false, [message]],
  ['a wrapped message, if accepted', {param: JSON.stringify(message)}, true, [message]],
  ['a wrapped message, if not accepted', {param: message}, false, []],
  ['a notice from the host', notice, false, [notice]],
  ['a message without a handler', {messageType: 'selectScene'}, false, []],
  ["a payload that isn't a message", 'hello', true, []],
])('calls the matching handlers, if any, for %s', (_case, payload, wrapped, expected) => {
  const heard: unknown[] = []
  const take = (message: unknown) => heard.push(message)
  const {unmount} = renderHook(() => useSceneMessages({refreshList: take, siriShortcutChange: take}, {wrapped}))
  DeviceEventEmitter.emit('smartScene', payload)
  unmount()
  DeviceEventEmitter.emit('smartScene', payload)
  expect(heard).toEqual(expected)
})
