import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook, waitFor} from '@testing-library/react'
import {DeviceEventEmitter, NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import {getColors} from './getColors'
import {getHexAlpha} from './getHexAlpha'
import {type UseColorsOptions, useColors} from './useColors'

test("applies the mode's theme color to the brand tokens, but keeps each token's alpha", () => {
  // The last two of eight digits are the alpha. The results have that of their token, not that of the theme color.
  const themeColor = {light: '#07862B80', dark: '#222222'}
  expect(getColors('light', {themeColor})).toMatchObject({c10: '#07862B', c10_05: '#07862B0D', c21: '#07862BB2'})
  expect(getColors('dark', {themeColor})).toMatchObject({c10: '#222222E6', c22: '#2222221A'})
})

test('applies a single theme color to both modes', () => {
  expect(getColors('light', {themeColor: '#07862B'}).c10).toBe('#07862B')
  expect(getColors('dark', {themeColor: '#07862B'}).c10).toBe('#07862BE6')
})

test('ignores a theme color in another format', () => {
  expect(getColors('light', {themeColor: 'green'})).toBe(getColors('light'))
})

test('uses the background colors of the partner edition', () => {
  expect(getColors('dark', {isKV: true})).toMatchObject({c43: '#161C23', c54: '#080A0D'})
})

test.each([
  ['#F18D00', ''],
  ['#F18D00E6', 'E6'],
  // As long as a color with alpha, but without "#".
  ['F18D00E60', ''],
])('the alpha of %s is "%s"', (color, alpha) => expect(getHexAlpha(color)).toBe(alpha))

/** Renders `useColors`, and waits until the host has reported its mode. */
async function renderColors(hostMode: string | undefined, options?: UseColorsOptions) {
  // On iOS, this module sends the notice of `changeHostMode`.
  NativeModules.SBSendEventManager = {}
  // The "?" stands for empty parameters.
  const {calledPaths} = mockHost({'common/getApplicationInfo?': {darkMode: hostMode}})
  const isMainland = false
  const {result} = renderHook(() => useColors(isMainland, options))
  await waitFor(() => expect(calledPaths).toHaveLength(1))
  return result
}

function changeHostMode(darkMode: string) {
  const notice = JSON.stringify({action: 'darkMode', userInfo: {darkMode}})
  act(() => void DeviceEventEmitter.emit('NATIVE_NOTICE', notice))
}

test("follows the host's mode", async () => {
  const result = await renderColors('dark')
  expect(result.current.darkMode).toBe('dark')
  expect(result.current.colors).toBe(getColors('dark'))
  changeHostMode('light')
  expect(result.current.colors).toBe(getColors('light'))
})

test("keeps a forced mode, whatever the host's mode is", async () => {
  const result = await renderColors('dark', {defaultMode: 'dark', forceMode: 'light'})
  expect(result.current.darkMode).toBe('light')
  changeHostMode('dark')
  expect(result.current.darkMode).toBe('light')
})

test('keeps the default mode if the host has no dark mode', async () => {
  const result = await renderColors(undefined, {defaultMode: 'dark'})
  changeHostMode('light')
  expect(result.current.darkMode).toBe('dark')
})
