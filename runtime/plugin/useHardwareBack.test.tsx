import {mockSignedInHost, openTestPlugin, TestScreen, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {pressBackButton} from '@app/workbench/test/pressBackButton'
import {fireEvent, waitFor} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import type {RouteTable} from './types'
import {useBackGuard} from './useBackGuard'

beforeEach(() => void mockSignedInHost())

async function openSecondScreen(routes?: RouteTable) {
  const plugin = openTestPlugin(routes && {routes})
  fireEvent.click(await plugin.findByText('Open second'))
  await plugin.findByText('Second screen')
  return plugin
}

test('goes back to the previous screen', async () => {
  const plugin = await openSecondScreen()
  expect(pressBackButton()).toBe(true)
  await waitFor(() => expect(plugin.queryByText('Second screen')).toBeNull())
})

test('leaves it to the host to close the container if the first screen is open', async () => {
  const plugin = openTestPlugin()
  await plugin.findByText('First screen')
  expect(pressBackButton()).toBe(false)
})

test('ignores the back button in a covered container', async () => {
  const covered = await openSecondScreen()
  covered.cover()
  expect(pressBackButton()).toBe(false)
})

const guard = vi.fn<(route: string) => boolean>()

function GuardedScreen(props: TestScreenProps) {
  useBackGuard(() => guard(props.route.name))
  return <TestScreen {...props} />
}
const guardedRoutes = {First: async () => GuardedScreen, Second: async () => GuardedScreen}

test("lets the visible screen's guard handle the back button", async () => {
  guard.mockReset().mockReturnValue(true)
  await openSecondScreen(guardedRoutes)
  pressBackButton()
  pressBackButton()
  expect(guard.mock.calls).toEqual([['Second'], ['Second']])
})

test("asks only the visible screen's guard", async () => {
  guard.mockReset().mockReturnValue(false)
  await openSecondScreen(guardedRoutes)
  pressBackButton()
  expect(guard.mock.calls).toEqual([['Second']])
})

test('goes back to the previous screen if the guard returns false', async () => {
  guard.mockReset().mockReturnValue(false)
  const plugin = await openSecondScreen(guardedRoutes)
  expect(pressBackButton()).toBe(true)
  await waitFor(() => expect(plugin.queryByText('Second screen')).toBeNull())
})
