import {mockSignedInHost, openTestPlugin, TestScreen, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {act, fireEvent, waitFor} from '@testing-library/react'
import {useState} from 'react'
import {Text} from 'react-native'
import {beforeEach, expect, test} from 'vitest'
import {useReturn} from '../screen/useReturn'
import {useVisit} from '../screen/useVisit'
import {useResume} from './useResume'
import {useRoot} from './useRoot'

beforeEach(() => void mockSignedInHost())

const Position = () => <Text>{useRoot().isInFront ? 'In front' : 'Covered'}</Text>
const openPosition = (containerKey: number) => openTestPlugin({containerKey, routes: {First: async () => Position}})

test('marks a container as covered while another page is open on top', async () => {
  const container = openPosition(1)
  await container.findByText('In front')
  container.cover()
  container.getByText('Covered')
  container.uncover()
  container.getByText('In front')
})

test('marks a container as covered when another one opens, even without an event from the host', async () => {
  const container = openPosition(1)
  await container.findByText('In front')
  openPosition(2)
  await container.findByText('Covered')
})

test('ignores events about another container, also if its key is 0', async () => {
  const covered = openPosition(1)
  const front = openPosition(0)
  await covered.findByText('Covered')
  front.cover()
  front.uncover()
  covered.getByText('Covered')
})

function ResumeCounter() {
  const [resumes, setResumes] = useState(0)
  useResume(() => setResumes(resumes + 1))
  return <Text>Resumed {resumes} times</Text>
}

test('calls `useResume` only in the container that is back in front', async () => {
  const routes = {First: async () => ResumeCounter}
  const covered = openTestPlugin({containerKey: 'covered', routes})
  const front = openTestPlugin({containerKey: 'front', routes})
  await covered.findByText('Resumed 0 times')
  await front.findByText('Resumed 0 times')
  front.cover()
  front.uncover()
  front.getByText('Resumed 1 times')
  covered.getByText('Resumed 0 times')
})

/** Calls of `useVisit` and `useReturn`, such as "return to First". */
let visits: string[] = []

function VisitedScreen(props: TestScreenProps) {
  const {name} = props.route
  useVisit(() => void visits.push(`visit to ${name}`))
  useReturn(() => void visits.push(`return to ${name}`))
  return <TestScreen {...props} />
}

async function openVisitedScreens() {
  visits = []
  const plugin = openTestPlugin({routes: {First: async () => VisitedScreen, Second: async () => VisitedScreen}})
  fireEvent.click(await plugin.findByText('Open second'))
  await plugin.findByText('Second screen')
  return plugin
}

test("doesn't count the first visit to a screen as a return", async () => {
  await openVisitedScreens()
  await waitFor(() => expect(visits).toEqual(['visit to First', 'visit to Second']))
})

type Plugin = ReturnType<typeof openTestPlugin>
const leaveSecond = (plugin: Plugin) => fireEvent.click(plugin.getByText('Leave Second'))

test.each<[string, string, (plugin: Plugin) => unknown]>([
  [
    'another page has closed',
    'Second',
    plugin => {
      plugin.cover()
      plugin.uncover()
    },
  ],
  [
    'a phone that was asleep reports at once that another page has opened and closed',
    'Second',
    plugin =>
      act(() => {
        plugin.cover()
        plugin.uncover()
      }),
  ],
  ['the screen above has closed', 'First', leaveSecond],
  [
    'another page has closed, and before that the screen above',
    'First',
    async plugin => {
      plugin.cover()
      leaveSecond(plugin)
      await waitFor(() => expect(plugin.queryByText('Second screen')).toBeNull())
      plugin.uncover()
    },
  ],
  [
    'another page and the screen above have closed at the same time',
    'First',
    plugin => {
      plugin.cover()
      act(() => {
        leaveSecond(plugin)
        plugin.uncover()
      })
    },
  ],
])('notifies only the visible screen, and once, when %s', async (_case, visibleScreen, comeBack) => {
  const plugin = await openVisitedScreens()
  await waitFor(() => expect(visits).toHaveLength(2))
  visits = []
  await comeBack(plugin)
  await waitFor(() => expect(visits).not.toEqual([]))
  expect(visits.sort()).toEqual([`return to ${visibleScreen}`, `visit to ${visibleScreen}`])
})
