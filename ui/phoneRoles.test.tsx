import {render} from '@testing-library/react'
import type {AccessibilityRole, Role, TouchableOpacityProps} from 'react-native'
import {expect, test, vi} from 'vitest'
import {AppText} from './AppText'
import {Picture} from './Picture'
import {Toggle} from './Toggle'
import {Touchable} from './Touchable'

const told = vi.hoisted(() => vi.fn<(props: TouchableOpacityProps) => null>(() => null))
// Mocked, as the browser's `TouchableOpacity` would use the web roles.
vi.mock('react-native', async load => ({...(await load<object>()), TouchableOpacity: told, Switch: told}))

const press = () => {}

test.each<[Role | undefined, AccessibilityRole]>([
  [undefined, 'button'],
  ['checkbox', 'checkbox'],
  ['img', 'image'],
  ['option', 'button'],
])('the role %s is "%s" on a phone', (role, phoneRole) => {
  render(<Touchable role={role} onPress={press} />)
  expect(told.mock.lastCall?.[0].accessibilityRole).toBe(phoneRole)
})

test('a pressable text passes its role on to its button', () => {
  render(
    <AppText role="link" onPress={press}>
      Terms
    </AppText>,
  )
  expect(told.mock.lastCall?.[0].accessibilityRole).toBe('link')
})

test('sets the label of a switch in the prop that phones support', () => {
  render(<Toggle checked aria-label="Siren" />)
  expect(told.mock.lastCall?.[0].accessibilityLabel).toBe('Siren')
})

test('a pressable image has its own role, state and label', () => {
  render(<Picture role="switch" aria-checked aria-label="Siren" onPress={press} />)
  expect(told.mock.lastCall?.[0]).toMatchObject({
    accessibilityRole: 'switch',
    'aria-checked': true,
    'aria-label': 'Siren',
  })
})
