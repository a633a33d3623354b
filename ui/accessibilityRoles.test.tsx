import {render} from '@testing-library/react'
import type {AccessibilityRole, Role, TouchableOpacityProps} from 'react-native'
import {expect, test, vi} from 'vitest'
import {AppImage} from './AppImage'
import {AppText} from './AppText'
import {Toggle} from './Toggle'
import {Touchable} from './Touchable'

const nativeComponent = vi.hoisted(() => vi.fn<(props: TouchableOpacityProps) => null>(() => null))
// Mocked, as the browser's `TouchableOpacity` would use the web roles.
vi.mock('react-native', async load => ({
  ...(await load<object>()),
  TouchableOpacity: nativeComponent,
  Switch: nativeComponent,
}))

const press = () => {}

test.each<[Role | undefined, AccessibilityRole]>([
  [undefined, 'button'],
  ['checkbox', 'checkbox'],
  ['img', 'image'],
  ['option', 'button'],
])('a touchable with the role %s has the native role "%s" on phones', (role, phoneRole) => {
  render(<Touchable role={role} onPress={press} />)
  expect(nativeComponent.mock.lastCall?.[0].accessibilityRole).toBe(phoneRole)
})

test('a pressable text passes its role on to its button', () => {
  render(
    <AppText role="link" onPress={press}>
      Terms
    </AppText>,
  )
  expect(nativeComponent.mock.lastCall?.[0].accessibilityRole).toBe('link')
})

test('sets the label of a switch in the prop that phones support', () => {
  render(<Toggle checked aria-label="Siren" />)
  expect(nativeComponent.mock.lastCall?.[0].accessibilityLabel).toBe('Siren')
})

test('a pressable image passes its role, state and label on to its button', () => {
  render(<AppImage role="switch" aria-checked aria-label="Siren" onPress={press} />)
  expect(nativeComponent.mock.lastCall?.[0]).toMatchObject({
    accessibilityRole: 'switch',
    'aria-checked': true,
    'aria-label': 'Siren',
  })
})
