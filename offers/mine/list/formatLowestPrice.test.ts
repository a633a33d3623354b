import {t} from '@app/runtime/i18n/t'
import {expect, test} from 'vitest'
import {formatLowestPrice} from './formatLowestPrice'

const format = (list: unknown) => formatLowestPrice(list, 'dailySalePrice')

test('compares prices as numbers, even if they are strings', () => {
  const list = [
    {symbol: '$', dailySalePrice: '10'},
    {symbol: '$', dailySalePrice: '9.5'},
  ]
  expect(format(list)).toBe(`$9.5/${t('device_manager_day')}`)
})

test('shows the price exactly as the server sent it', () => {
  expect(format([{symbol: '$', dailySalePrice: '9.900'}])).toBe(`$9.900/${t('device_manager_day')}`)
})

test('skips entries without a price', () => {
  expect(format([null, {symbol: '$'}, {symbol: '$', dailySalePrice: 3}])).toBe(`$3/${t('device_manager_day')}`)
})

test('returns an empty string if there is no list', () => {
  expect(format('none')).toBe('')
})
