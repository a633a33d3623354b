import {mockSignedInHost, openTestPlugin, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {fireEvent, waitFor} from '@testing-library/react'
import {Text} from 'react-native'
import {expect, test} from 'vitest'
import {goBackTo} from './goBackTo'

const First = ({route, navigation}: TestScreenProps) => (
  <Text onPress={() => goBackTo(navigation, 'Second')}>{JSON.stringify(route.params)}</Text>
)
const Second = ({navigation}: TestScreenProps) => <Text onPress={() => goBackTo(navigation, 'First')}>Second</Text>

/** Opens the first screen, and taps it to go to the second one, which isn't in the stack yet. */
async function goToSecondScreen() {
  mockSignedInHost()
  const plugin = openTestPlugin({
    hostProps: {ext: '{"deviceId":"cam1"}'},
    routes: {First: async () => First, Second: async () => Second},
  })
  fireEvent.click(await plugin.findByText(/"deviceId":"cam1"/))
  return plugin
}

test("opens a screen that isn't in the stack", async () => {
  const plugin = await goToSecondScreen()
  await plugin.findByText('Second')
})

test('goes back to a screen in the stack, which keeps its params', async () => {
  const plugin = await goToSecondScreen()
  fireEvent.click(await plugin.findByText('Second'))
  await waitFor(() => expect(plugin.queryByText('Second')).toBeNull())
  expect(plugin.getAllByText(/"deviceId":"cam1"/)).toHaveLength(1)
})
