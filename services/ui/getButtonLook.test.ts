import {getColors} from '@app/runtime/theme/getColors'
import {lighten} from '@app/ui/lighten'
import {expect, test} from 'vitest'
import {getButtonLook} from './getButtonLook'

const colors = getColors()
const {c10: brand, c30: red, c40: black, c41: gray, c43: white, c52: lightGray, c59: paleGray} = colors
const enabled = {size: 'large', disabled: false, colors} as const
const disabled = {...enabled, disabled: true}

test.each([
  ['primary', {fill: brand, text: white, fontWeight: '700'}],
  ['default', {fill: white, border: lightGray, text: black, fontWeight: '400'}],
  ['errorGhost', {fill: white, border: red, text: red, fontWeight: '400'}],
  ['an unknown type', {fill: white, text: black, fontWeight: '700'}],
])('returns the colors of a button: %s', (type, look) => {
  expect(getButtonLook({...enabled, type})).toMatchObject(look)
})

test.each([
  ['primary', {fill: lighten(brand, 30)}],
  // "4D" is an opacity of 30%.
  ['default', {border: `${lightGray}4D`, text: lightGray}],
  ['ghost', {border: lighten(brand, 30), text: lighten(brand, 30)}],
  ['cancelDefault', {fill: paleGray, border: lightGray, text: gray}],
])('a disabled button is paler: %s', (type, look) => {
  expect(getButtonLook({...disabled, type})).toMatchObject(look)
})

test.each(['primary', 'error'])('the label of a filled button is white in dark mode, too: %s', type => {
  expect(getButtonLook({...enabled, type, colors: getColors('dark')}).text).toBe('#FFFFFF')
})

test('only tiny buttons are lower than large ones', () => {
  const largeButton = {height: 45, fontSize: 16}
  expect(getButtonLook({...enabled, type: 'primary', size: 'large'})).toMatchObject(largeButton)
  expect(getButtonLook({...enabled, type: 'primary', size: 'tiny'})).toMatchObject({height: 20, fontSize: 11})
  expect(getButtonLook({...enabled, type: 'primary', size: 'small'})).toMatchObject(largeButton)
})
