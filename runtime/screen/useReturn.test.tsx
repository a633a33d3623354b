import {mockSignedInHost, openTestPlugin, TestScreen, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {act, fireEvent, waitFor} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'
import {useReturn} from './useReturn'
import {useVisit} from './useVisit'

/** Calls of `useVisit` and `useReturn`, such as "return to First". */
let calls: string[] = []

beforeEach(() => {
  mockSignedInHost()
  calls = []
})

function VisitedScreen(props: TestScreenProps) {
  const {name} = props.route
  useVisit(() => void calls.push(`visit to ${name}`))
  useReturn(() => void calls.push(`return to ${name}`))
  return <TestScreen {...props} />
}

/** Opens a plug-in, and in it the second screen on top of the first. */
async function openSecondScreen() {
  const plugin = openTestPlugin({routes: {First: async () => VisitedScreen, Second: async () => VisitedScreen}})
  fireEvent.click(await plugin.findByText('Open second'))
  await plugin.findByText('Second screen')
  await waitFor(() => expect(calls).toHaveLength(2))
  return plugin
}
type Plugin = Awaited<ReturnType<typeof openSecondScreen>>

const leaveSecondScreen = (plugin: Plugin) => fireEvent.click(plugin.getByText('Leave Second'))

test("doesn't count the first visit to a screen as a return", async () => {
  await openSecondScreen()
  expect(calls).toEqual(['visit to First', 'visit to Second'])
})

interface Return {
  /** Opens and closes what covers a screen. */
  comeBack(plugin: Plugin): unknown
  /** Screen that the user sees then. */
  screen: 'First' | 'Second'
}

test.each<[string, Return]>([
  [
    'from another page',
    {
      comeBack(plugin) {
        plugin.cover()
        plugin.uncover()
      },
      screen: 'Second',
    },
  ],
  [
    'from another page, which a phone that was asleep reports only after it has closed',
    {
      // `act` delays the next render until both events have arrived.
      comeBack: plugin =>
        act(() => {
          plugin.cover()
          plugin.uncover()
        }),
      screen: 'Second',
    },
  ],
  ['from the screen above', {comeBack: leaveSecondScreen, screen: 'First'}],
  [
    'from another page, after the screen above has closed behind it',
    {
      async comeBack(plugin) {
        plugin.cover()
        leaveSecondScreen(plugin)
        await waitFor(() => expect(plugin.queryByText('Second screen')).toBeNull())
        plugin.uncover()
      },
      screen: 'First',
    },
  ],
  [
    'from another page and the screen above at the same time',
    {
      comeBack(plugin) {
        plugin.cover()
        act(() => {
          leaveSecondScreen(plugin)
          plugin.uncover()
        })
      },
      screen: 'First',
    },
  ],
])('notifies only the visible screen, and once, when the user returns %s', async (_case, {comeBack, screen}) => {
  const plugin = await openSecondScreen()
  calls = []
  await comeBack(plugin)
  await waitFor(() => expect(calls).not.toEqual([]))
  expect(calls.sort()).toEqual([`return to ${screen}`, `visit to ${screen}`])
})
