import {mockSignedInHost, openTestPlugin, TestScreen, type TestScreenProps} from '@app/workbench/test/openTestPlugin'
import {useCardAnimation} from '@react-navigation/stack'
import {act, fireEvent} from '@testing-library/react'
import {I18nManager, NativeModules, StatusBar as PhoneStatusBar, Text} from 'react-native'
import {expect, onTestFinished, test, vi} from 'vitest'
import {emitHostEvent} from '../bridge/hostEvents'
import {StatusBar} from '../phone/StatusBar'

/** Shows its parameters as JSON. A press opens the second screen. */
const ParamScreen = ({route, navigation}: TestScreenProps) => (
  <Text testID={route.name} onPress={() => navigation.navigate('Second')}>
    {JSON.stringify(route.params)}
  </Text>
)

test('passes all launch parameters to the first screen, but only the `passOn` fields to later ones', async () => {
  mockSignedInHost()
  const plugin = openTestPlugin({
    containerKey: 'one',
    bundle: {name: 'tried', version: '2'},
    screenModule: 'shown',
    passOn: ['enter_from'],
    hostProps: {ext: '{"enter_from":"agent","deviceId":"cam1"}'},
    routes: {First: async () => ParamScreen, Second: async () => ParamScreen},
  })
  const first = await plugin.findByTestId('First')
  fireEvent.click(first)
  const second = await plugin.findByTestId('Second')

  // Besides the `passOn` fields, each screen gets the module and the version of the plug-in.
  const paramsOfAllScreens = {module: 'shown', analysis_moduleVersion: '2', enter_from: 'agent'}
  expect(JSON.parse(first.textContent)).toEqual({...paramsOfAllScreens, containerKey: 'one', deviceId: 'cam1'})
  expect(JSON.parse(second.textContent)).toEqual(paramsOfAllScreens)
})

function SlidingScreen() {
  const {inverted} = useCardAnimation()
  // An animated value can't be read directly, but its JSON is the current value: -1 if the screen comes from the left.
  const isFromLeft = JSON.stringify(inverted) === '-1'
  return <Text>From the {isFromLeft ? 'left' : 'right'}</Text>
}

test.each([
  ['in English on an English phone', {language: 'en', isPhoneRTL: false, side: 'right'}],
  ['in English on an Arabic phone', {language: 'en', isPhoneRTL: true, side: 'right'}],
  ['in Arabic on an Arabic phone', {language: 'ar', isPhoneRTL: true, side: 'left'}],
  ['in Arabic on an English phone', {language: 'ar', isPhoneRTL: false, side: 'left'}],
])('slides in screens from where lines end: %s', async (_case, {language, isPhoneRTL, side}) => {
  const constants = {isRTL: isPhoneRTL, doLeftAndRightSwapInRTL: true}
  const phone = vi.spyOn(I18nManager, 'getConstants').mockReturnValue(constants)
  onTestFinished(() => phone.mockRestore())
  mockSignedInHost(language)
  const plugin = openTestPlugin({theme: {mode: 'host', rtlGesture: true}, routes: {First: async () => SlidingScreen}})
  await plugin.findByText(`From the ${side}`)
})

const BlackScreen = () => (
  <>
    <StatusBar barStyle="light-content" />
    <Text>Black screen</Text>
  </>
)

/** Opens a plug-in from which the user can open a black screen, and records the text colors of the status bar. */
function openPluginWithBlackScreen() {
  const setBarStyle = vi.spyOn(PhoneStatusBar, 'setBarStyle')
  onTestFinished(() => setBarStyle.mockRestore())
  return {
    setBarStyle,
    plugin: openTestPlugin({routes: {First: async () => TestScreen, Second: async () => BlackScreen}}),
  }
}

test('keeps the clock readable on light, dark and black screens', async () => {
  // On iOS, this module sends the notice of `changeMode`.
  NativeModules.SBSendEventManager = {}
  mockSignedInHost('en', {darkMode: 'dark'})
  const {setBarStyle, plugin} = openPluginWithBlackScreen()
  const changeMode = (darkMode: string) =>
    act(() => emitHostEvent('NATIVE_NOTICE', {action: 'darkMode', userInfo: {darkMode}}))

  const link = await plugin.findByText('Open second')
  expect(setBarStyle).toHaveBeenLastCalledWith('light-content')
  changeMode('light')
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content')

  fireEvent.click(link)
  await plugin.findByText('Black screen')
  changeMode('dark')
  changeMode('light')
  expect(setBarStyle).toHaveBeenLastCalledWith('light-content')
})

test('changes the clock of a black screen for a page above, but not for a popup of the host', async () => {
  mockSignedInHost()
  const {setBarStyle, plugin} = openPluginWithBlackScreen()
  fireEvent.click(await plugin.findByText('Open second'))
  await plugin.findByText('Black screen')
  setBarStyle.mockClear()
  plugin.cover()
  plugin.uncover()
  openTestPlugin({containerKey: 'two'})
  expect(setBarStyle.mock.calls).toEqual([['light-content'], ['dark-content']])
})
