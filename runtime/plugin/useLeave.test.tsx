import {mockSignedInHost, openTestPlugin, TestScreen} from '@app/workbench/test/openTestPlugin'
import {fireEvent, waitFor} from '@testing-library/react'
import {Text} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useLeave} from './useLeave'

test('closes only its own container when the user leaves the first screen', async () => {
  mockSignedInHost()
  const exit = vi.fn()
  const container = openTestPlugin({containerKey: 'one', exit})
  openTestPlugin({containerKey: 'two', exit})
  fireEvent.click(await container.findByText('Leave First'))
  expect(exit.mock.calls).toEqual([['one']])
})

test('reports the error once if the host refuses to close a container', async () => {
  const {records} = mockSignedInHost()
  const plugin = openTestPlugin({exit: () => Promise.reject({success: false, msg: 'busy'})})
  fireEvent.click(await plugin.findByText('Leave First'))
  await waitFor(() => expect(records).toHaveLength(1))
  expect(records[0]?.error_message).toContain('busy')
})

function ScreenLeftTwice() {
  const leave = useLeave()
  function leaveTwice() {
    leave()
    leave()
  }
  return <Text onPress={leaveTwice}>Leave twice</Text>
}

test("doesn't close the screen below if a screen is left twice", async () => {
  mockSignedInHost()
  const exit = vi.fn()
  const plugin = openTestPlugin({exit, routes: {First: async () => TestScreen, Second: async () => ScreenLeftTwice}})
  fireEvent.click(await plugin.findByText('Open second'))
  fireEvent.click(await plugin.findByText('Leave twice'))
  await waitFor(() => expect(plugin.queryByText('Leave twice')).toBeNull())
  expect(exit).not.toHaveBeenCalled()
})
