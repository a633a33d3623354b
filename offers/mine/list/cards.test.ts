import {expect, test} from 'vitest'
import {parseOffer} from '../../shared/parseOffer'
import {formatLowestPrice} from './formatLowestPrice'
import {cardStatus, getCardLook} from './getCardLook'
import {isolateNumbers} from './isolateNumbers'

const offer = (fields: object) => parseOffer({chargeType: 'zoravEzavStrategy', ...fields}, 'mine')

test.each([
  ['an expiring service does not count as free', {status: 'soonExpire', hasFree: true}, 'soonExpire', '#5E3E9A'],
  ['a service with a free trial has the status "free"', {status: 'notExist', hasFree: true}, 'free', '#5E3E9A'],
  ['an expired service has red text', {status: 'expired'}, 'expired', '#FF4F4F'],
  ["a service in use has text in the cloud plan's color", {status: 'using'}, 'using', '#37578D'],
])('%s', (_case, fields, status, text) => {
  expect(cardStatus(offer(fields))).toBe(status)
  expect(getCardLook({service: offer(fields), mode: 'light', resources: {}, isOnlyCard: true}).text).toBe(text)
})

test('finds server styles by key prefix, and uses the image and badge background only in a row of cards', () => {
  const resources = {
    vas_myRecommend_zoravEzav_titleColor_2025: {color: '#111'},
    vas_myRecommend_zoravEzav_cornerBgA: {color: '#222'},
    vas_myRecommend_zoravEzav_bgImgUrl: 'https://example.com/a.png',
  }
  const whole = {...resources, vas_myRecommend_zoravEzav_cornerBgB: {color: '#333'}}
  const look = (given: object, isOnlyCard: boolean) =>
    getCardLook({service: offer({}), mode: 'dark', resources: given as typeof whole, isOnlyCard})
  expect(look(resources, false)).toMatchObject({
    title: '#111',
    badge: ['#C291FF', '#B4BCFF'],
    image: 'https://example.com/a.png',
  })
  expect(look(whole, false).badge).toEqual(['#222', '#333'])
  expect(look(whole, true)).toMatchObject({badge: ['#C291FF', '#B4BCFF'], image: undefined})
})

test.each([
  ['Starting at $3.99/day', 'Starting at \u202A$3.99\u202C/day'],
  ['30% off', '\u202A30%\u202C off'],
  ['-5 ℃', '\u202A-5 ℃\u202C'],
  ['1,299.00', '\u202A1,299\u202C.\u202A00\u202C'],
])('marks the numbers in "%s" as left-to-right, but only in RTL text', (text, isolated) => {
  expect(isolateNumbers(text, true)).toBe(isolated)
  expect(isolateNumbers(text, false)).toBe(text)
})

test('compares daily prices as numbers, and shows the lowest one exactly as the server sent it', () => {
  const list = [{symbol: '$', dailySalePrice: '10'}, null, {symbol: '$', dailySalePrice: '9.900'}, {symbol: '$'}]
  expect(formatLowestPrice(list, 'dailySalePrice')).toMatch(/^\$9\.900\//)
  expect(formatLowestPrice('none', 'dailySalePrice')).toBe('')
})
