import {getColors} from '@app/runtime/theme/getColors'
import {lighten} from '@app/ui/lighten'
import {expect, test} from 'vitest'
import {getButtonLook} from './getButtonLook'

const colors = getColors()
const {c10, c30, c40, c41, c43, c52, c59} = colors

test('gives filled buttons white labels in dark mode, too', () => {
  const dark = getColors('dark')
  expect(
    ['primary', 'error'].map(type => getButtonLook({type, size: 'large', disabled: false, colors: dark}).text),
  ).toEqual(['#FFFFFF', '#FFFFFF'])
})

test.each([
  ['primary', 'large', false, {fill: c10, text: c43, height: 45, fontWeight: '700'}],
  ['primary', 'tiny', true, {fill: lighten(c10, 30), height: 20, fontSize: 11}],
  ['default', 'small', false, {fill: c43, border: c52, text: c40, height: 45, fontWeight: '400'}],
  ['default', 'large', true, {border: `${c52}4D`, text: c52}],
  ['ghost', 'large', true, {border: lighten(c10, 30), text: lighten(c10, 30)}],
  ['errorGhost', 'large', false, {border: c30, text: c30}],
  ['cancelDefault', 'large', true, {fill: c59, border: c52, text: c41, fontWeight: '700'}],
  ['odd', 'large', false, {fill: c43, fontWeight: '700'}],
] as const)('styles a %s %s button, disabled: %s', (type, size, disabled, look) => {
  expect(getButtonLook({type, size, disabled, colors})).toMatchObject(look)
})
