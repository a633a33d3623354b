import {mockHost} from '@app/workbench/test/mockHost'
import {mockSignedInHost, openTestPlugin, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {fireEvent, waitFor} from '@testing-library/react'
import {useState} from 'react'
import {NativeModules, Text} from 'react-native'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {t} from '../i18n/t'
import type {HostProps, PrepareResult} from './types'
import {useRoot} from './useRoot'

beforeEach(() => void mockSignedInHost())

/** Fakes a host app that rejects all calls, so that plug-ins fail to start. */
const mockFailingHost = () => mockHost()

/** Shows its route and the launch parameters as JSON. */
const LaunchScreen = ({route}: TestScreenProps) => (
  <Text testID="launch">{JSON.stringify({route: route.name, params: useRoot().params})}</Text>
)

/** Opens a plug-in, and returns the route and the launch parameters of its first screen. */
async function launch(hostProps: HostProps, prepared?: PrepareResult) {
  const plugin = openTestPlugin({
    hostProps,
    prepare: async () => prepared,
    routes: {First: async () => LaunchScreen, Second: async () => LaunchScreen},
  })
  const {textContent} = await plugin.findByTestId('launch')
  return JSON.parse(textContent ?? '')
}

test("adds the host's entry point and container key to the launch parameters", async () => {
  const {params} = await launch({containerKey: 'one', enter_from: 'home', ext: '{"deviceId":"cam1"}'})
  expect(params).toEqual({containerKey: 'one', enter_from: 'home', deviceId: 'cam1'})
})

test("prefers the launch parameters' own entry point", async () => {
  const {params} = await launch({enter_from: 'home', ext: '{"enter_from":"agent"}'})
  expect(params.enter_from).toBe('agent')
})

test.each<[string, PrepareResult, object]>([
  ['nothing', undefined, {route: 'First', params: {containerKey: 'one', deviceId: 'cam1'}}],
  ['another route', {route: 'Second'}, {route: 'Second', params: {containerKey: 'one', deviceId: 'cam1'}}],
  ['other parameters', {params: {channelId: '0'}}, {route: 'First', params: {containerKey: 'one', channelId: '0'}}],
])('lets `prepare` replace the first route and the parameters: it returns %s', async (_case, prepared, expected) => {
  expect(await launch({containerKey: 'one', ext: '{"deviceId":"cam1"}'}, prepared)).toEqual(expected)
})

test('offers a back button in place of a screen if `prepare` has opened another page', async () => {
  const exit = vi.fn()
  const plugin = openTestPlugin({prepare: async () => 'handed over', exit})
  fireEvent.click(await plugin.findByRole('button', {name: 'back'}))
  expect(exit).toHaveBeenCalledTimes(1)
  expect(plugin.queryByText('First screen')).toBeNull()
})

test("lets the user close the plug-in while the host doesn't respond", async () => {
  const refusals: ((reason: Error) => void)[] = []
  NativeModules.SBBridgeNative = {postNative: () => new Promise((_answer, refuse) => refusals.push(refuse))}
  // Otherwise the next test would wait for the same response.
  onTestFinished(() => {
    for (const refuse of refusals) refuse(new Error('no response'))
  })
  const exit = vi.fn()
  const plugin = openTestPlugin({exit})
  fireEvent.click(await plugin.findByRole('button', {name: 'back'}))
  expect(exit).toHaveBeenCalledTimes(1)
})

test('lets the user close the plug-in if it fails to start', async () => {
  mockFailingHost()
  const exit = vi.fn()
  const plugin = openTestPlugin({exit})
  fireEvent.click(await plugin.findByText('Close'))
  expect(exit).toHaveBeenCalledTimes(1)
})

test("dismisses Android's loading view even if the start fails, as it would cover the retry button", async () => {
  mockFailingHost()
  NativeModules.HostPhone = {system: 'android'}
  onTestFinished(() => void delete NativeModules.HostPhone)
  const dismissLoading = vi.fn(async () => {})
  const plugin = openTestPlugin({dismissLoading})
  await plugin.findByText('Retry')
  expect(dismissLoading).toHaveBeenCalledTimes(1)
})

/** Greets the user in the app's language, and counts the presses. */
function Greeting() {
  const [presses, setPresses] = useState(0)
  return (
    <Text onPress={() => setPresses(presses + 1)}>
      {t('hello')} {presses}
    </Text>
  )
}

test("keeps a container's language and state while another one fails to start", async () => {
  mockSignedInHost('de-DE')
  const german = openTestPlugin({containerKey: 'german', routes: {First: async () => Greeting}})
  fireEvent.click(await german.findByText('Hallo 0'))

  mockFailingHost()
  const failing = openTestPlugin({containerKey: 'failing'})
  await failing.findByText('Retry')
  fireEvent.click(german.getByText('Hallo 1'))
  german.getByText('Hallo 2')
})

const embedded = {components: {First: {route: 'First', kind: 'embedded'}}} as const

test('reports the error and leaves an embedded view empty if it fails to start', async () => {
  // Only the session is missing, so there is exactly one error. The "?" stands for empty parameters.
  const {records} = mockHost({'common/getApplicationInfo?': {}})
  const view = openTestPlugin(embedded)
  await waitFor(() => expect(records).toHaveLength(1))
  expect(view.container.textContent).toBe('')
})

test('starts an embedded view again when its page is back in front', async () => {
  const {records} = mockFailingHost()
  const view = openTestPlugin(embedded)
  await waitFor(() => expect(records).not.toEqual([]))
  mockSignedInHost()
  view.cover()
  view.uncover()
  await view.findByText('First screen')
})
