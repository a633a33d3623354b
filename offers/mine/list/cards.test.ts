import {expect, test} from 'vitest'
import {readOffer} from '../../shared/readOffer'
import {cardLook, cardStatus} from './cardLook'
import {isolateNumbers} from './isolateNumbers'
import {priceText} from './priceText'

const offer = (fields: object) => readOffer({chargeType: 'zoravEzavStrategy', ...fields}, 'mine')

test.each([
  ['an expiring service hides its free trial', {status: 'soonExpire', hasFree: true}, 'soonExpire', '#5E3E9A'],
  ['a service with a free trial shows "free"', {status: 'notExist', hasFree: true}, 'free', '#5E3E9A'],
  ['an expired service has red text', {status: 'expired'}, 'expired', '#FF4F4F'],
  ["a service in use has text in the cloud plan's color", {status: 'using'}, 'using', '#37578D'],
])('%s', (_case, fields, status, text) => {
  expect(cardStatus(offer(fields))).toBe(status)
  expect(cardLook(offer(fields), 'light', {}, true).text).toBe(text)
})

test("finds the server's colors by key prefix; uses its image and badge colors only in a row, and the latter only as a pair", () => {
  const resources = {
    vas_myRecommend_zoravEzav_titleColor_2025: {color: '#111'},
    vas_myRecommend_zoravEzav_cornerBgA: {color: '#222'},
    vas_myRecommend_zoravEzav_bgImgUrl: 'https://example.com/a.png',
  }
  const whole = {...resources, vas_myRecommend_zoravEzav_cornerBgB: {color: '#333'}}
  const look = (given: object, isAlone: boolean) => cardLook(offer({}), 'dark', given as typeof whole, isAlone)
  expect(look(resources, false)).toMatchObject({
    title: '#111',
    badge: ['#C291FF', '#B4BCFF'],
    picture: 'https://example.com/a.png',
  })
  expect(look(whole, false).badge).toEqual(['#222', '#333'])
  expect(look(whole, true)).toMatchObject({badge: ['#C291FF', '#B4BCFF'], picture: undefined})
})

test.each([
  ['Starting at $3.99/day', 'Starting at \u202A$3.99\u202C/day'],
  ['30% off', '\u202A30%\u202C off'],
  ['-5 ℃', '\u202A-5 ℃\u202C'],
  ['1,299.00', '\u202A1,299\u202C.\u202A00\u202C'],
])('"%s" keeps its numbers in order in RTL text', (text, isolated) => {
  expect(isolateNumbers(text, true)).toBe(isolated)
  expect(isolateNumbers(text, false)).toBe(text)
})

test('compares daily prices as numbers, and shows the lowest one as sent', () => {
  const list = [{symbol: '$', dailySalePrice: '10'}, null, {symbol: '$', dailySalePrice: '9.900'}, {symbol: '$'}]
  expect(priceText(list, 'dailySalePrice')).toMatch(/^\$9\.900\//)
  expect(priceText('none', 'dailySalePrice')).toBe('')
})
