import {mockSignedInHost, openTestPlugin, TestScreen} from '@app/workbench/test/openTestPlugin'
import {pressBackButton} from '@app/workbench/test/pressBackButton'
import {fireEvent, waitFor} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {Header} from './Header'

const onBackGesture = vi.fn()
const ScreenWithHeader = () => <Header title="Plans" onBackGesture={onBackGesture} />

beforeEach(() => {
  mockSignedInHost()
  onBackGesture.mockClear()
})

test("calls `onBackGesture` when the phone's back button closes the plug-in", async () => {
  const plugin = openTestPlugin({routes: {First: async () => ScreenWithHeader}})
  await plugin.findByText('Plans')
  // False leaves the press to the host app, which closes the plug-in.
  expect(pressBackButton()).toBe(false)
  expect(onBackGesture).toHaveBeenCalledOnce()
})

test("doesn't call `onBackGesture` when the phone's back button leads to the previous screen", async () => {
  const plugin = openTestPlugin({routes: {First: async () => TestScreen, Second: async () => ScreenWithHeader}})
  fireEvent.click(await plugin.findByText('Open second'))
  await plugin.findByText('Plans')
  pressBackButton()
  await waitFor(() => expect(plugin.queryByText('Plans')).toBeNull())
  expect(onBackGesture).not.toHaveBeenCalled()
})
