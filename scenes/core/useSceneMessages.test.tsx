import {renderHook} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useSceneMessages} from './useSceneMessages'

// On Android, events of the host arrive through `DeviceEventEmitter`, with which the tests send them.
vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: () => true}))

const message = {messageType: 'refreshList', familyId: 'f1'}
const notice = {type: 'siriShortcutChange'}

/** Renders the hook with the same handler for `message` and `notice`, and returns that handler. */
function listen(options?: {acceptsWrapped: boolean}) {
  const handle = vi.fn()
  const {unmount} = renderHook(() => useSceneMessages({refreshList: handle, siriShortcutChange: handle}, options))
  return {handle, unmount}
}
const emit = (payload: unknown) => DeviceEventEmitter.emit('smartScene', payload)

test.each([
  ['a message', {payload: message, received: message}],
  ['a message as a JSON string', {payload: JSON.stringify(message), received: message}],
  ['a notice from the host', {payload: notice, received: notice}],
])('calls the handler for %s', (_case, {payload, received}) => {
  const {handle} = listen()
  emit(payload)
  expect(handle).toHaveBeenCalledExactlyOnceWith(received)
})

test.each([
  ['a message of another type', {messageType: 'selectScene'}],
  ["a payload that isn't a message", 'hello'],
])("doesn't call the handler for %s", (_case, payload) => {
  const {handle} = listen()
  emit(payload)
  expect(handle).not.toHaveBeenCalled()
})

test.each([
  ['an object', message],
  ['a JSON string', JSON.stringify(message)],
])('accepts a message wrapped in `param` as %s only if `acceptsWrapped` is set', (_case, param) => {
  const screen = listen()
  const homeScreen = listen({acceptsWrapped: true})
  emit({param})
  expect(homeScreen.handle).toHaveBeenCalledExactlyOnceWith(message)
  expect(screen.handle).not.toHaveBeenCalled()
})

test('stops listening when the screen closes', () => {
  const {handle, unmount} = listen()
  unmount()
  emit(message)
  expect(handle).not.toHaveBeenCalled()
})
