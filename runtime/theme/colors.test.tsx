import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook, waitFor} from '@testing-library/react'
import {DeviceEventEmitter, NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import {getColors} from './getColors'
import {getHexAlpha} from './getHexAlpha'
import {type UseColorsOptions, useColors} from './useColors'

test("applies a theme color to the brand tokens but keeps each token's alpha", () => {
  const themeColor = {light: '#07862B80', dark: '#07862B'}
  const light = getColors('light', {themeColor})
  expect([light.c10, light.c10_05, light.c21]).toEqual(['#07862B', '#07862B0D', '#07862BB2'])
  const dark = getColors('dark', {themeColor, isKV: true})
  expect([dark.c10, dark.c22, dark.c43, dark.c54]).toEqual(['#07862BE6', '#07862B1A', '#161C23', '#080A0D'])
  expect(getColors('light', {themeColor: {light: 'green'}})).toBe(getColors())
  expect(getColors('dark', {themeColor: '#07862B'}).c10).toBe('#07862BE6')
})

test.each([
  ['#F18D00', ''],
  ['#F18D00E6', 'E6'],
  ['F18D00E60', ''],
])('the alpha of %s is "%s"', (color, alpha) => expect(getHexAlpha(color)).toBe(alpha))

NativeModules.SBSendEventManager = {}
const notice = (darkMode: string) => JSON.stringify({action: 'darkMode', userInfo: {darkMode}})

test.each<[string, unknown, UseColorsOptions, string, string]>([
  ["follows the host's mode", {darkMode: 'dark'}, {}, 'dark', 'light'],
  ['keeps a forced mode', {darkMode: 'dark'}, {defaultMode: 'dark', forceMode: 'light'}, 'light', 'light'],
  ['keeps the default mode if the host reports none', {}, {defaultMode: 'dark'}, 'dark', 'dark'],
])('useColors %s', async (_case, info, options, first, last) => {
  const {calledPaths} = mockHost({'common/getApplicationInfo?': info})
  const {result, unmount} = renderHook(() => useColors(false, options))
  await waitFor(() => expect(calledPaths).toHaveLength(1))
  await waitFor(() => expect(result.current.darkMode).toBe(first))
  expect(result.current.colors).toBe(getColors(first))
  act(() => void DeviceEventEmitter.emit('NATIVE_NOTICE', notice(first === 'dark' ? 'light' : 'dark')))
  expect(result.current.darkMode).toBe(last)
  unmount()
})
