import {renderHook} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useSceneMessages} from './useSceneMessages'

vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: () => true}))

const message = {messageType: 'refreshList', familyId: 'f1'}
const notice = {type: 'siriShortcutChange'}

test.each<[string, unknown, boolean, unknown[]]>([
  ['receives an object', message, false, [message]],
  ['receives a parsed JSON string', JSON.stringify(message), false, [message]],
  ['receives a wrapped message if `acceptsWrapped` is set', {param: JSON.stringify(message)}, true, [message]],
  ['ignores a wrapped message if `acceptsWrapped` is not set', {param: message}, false, []],
  ['receives a notice from the host', notice, false, [notice]],
  ["isn't called for a message of another type", {messageType: 'selectScene'}, false, []],
  ["isn't called for a payload that isn't a message", 'hello', true, []],
])('the message handler %s', (_case, payload, wrapped, expected) => {
  const heard: unknown[] = []
  const take = (message: unknown) => heard.push(message)
  const {unmount} = renderHook(() =>
    useSceneMessages({refreshList: take, siriShortcutChange: take}, {acceptsWrapped: wrapped}),
  )
  DeviceEventEmitter.emit('smartScene', payload)
  unmount()
  DeviceEventEmitter.emit('smartScene', payload)
  expect(heard).toEqual(expected)
})
