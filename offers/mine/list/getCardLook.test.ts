import {expect, test} from 'vitest'
import {parseOffer} from '../../shared/parseOffer'
import {getWideImages} from '../core/cardImages'
import {serviceStyles} from '../core/serviceStyles'
import {cardStatus, getCardLook} from './getCardLook'

const createSnapshotService = (fields?: object) => parseOffer({chargeType: 'zoravEzavStrategy', ...fields}, 'mine')

test.each([
  ['a new service with a free trial counts as free', {status: 'notExist', hasFree: true}, 'free'],
  ['an expiring service never counts as free', {status: 'soonExpire', hasFree: true}, 'soonExpire'],
  ['an expired service never counts as free', {status: 'expired', hasFree: true}, 'expired'],
  ['a service without a free trial keeps its status', {status: 'using'}, 'using'],
])('%s', (_case, fields, status) => {
  expect(cardStatus(createSnapshotService(fields))).toBe(status)
})

const ownColor = serviceStyles.zoravEzavStrategy.titleColor
const planColor = serviceStyles.vipStrategy.titleColor
const red = '#FF4F4F'

// Only services that the user can get or renew have text in their own color.
test.each([
  ["an expiring service has text in the service's color", {status: 'soonExpire'}, ownColor],
  ["a service with a free trial has text in the service's color", {status: 'using', hasFree: true}, ownColor],
  ["a service in use has text in the cloud plan's color", {status: 'using'}, planColor],
  ['an expired service has red text', {status: 'expired'}, red],
])('%s', (_case, fields, color) => {
  const service = createSnapshotService(fields)
  expect(getCardLook({service, mode: 'light', resources: {}, isOnlyCard: true}).text).toBe(color)
})

/** Returns the look of a card in a row, or on its own, with the server's image and some of its colors. */
const getStyledLook = ({isOnlyCard = false, colors = {}}: {isOnlyCard?: boolean; colors?: object}) =>
  getCardLook({
    service: createSnapshotService(),
    mode: 'dark',
    resources: {vas_myRecommend_zoravEzav_bgImgUrl: 'https://example.com/a.png', ...colors},
    isOnlyCard,
  })

const badgeStart = {vas_myRecommend_zoravEzav_cornerBgA: {color: '#222'}}
const badgeEnd = {vas_myRecommend_zoravEzav_cornerBgB: {color: '#333'}}
const ownBadge = serviceStyles.zoravEzavStrategy.badgeColors

test("finds the server's colors even if their keys end with a year", () => {
  const colors = {vas_myRecommend_zoravEzav_titleColor_2025: {color: '#111'}}
  expect(getStyledLook({colors}).title).toBe('#111')
})

test("a card in a row has the server's image and badge colors", () => {
  const look = getStyledLook({colors: {...badgeStart, ...badgeEnd}})
  expect(look).toMatchObject({badge: ['#222', '#333'], background: {uri: 'https://example.com/a.png'}})
})

test('a badge keeps its own colors if the server sends only one of two', () => {
  expect(getStyledLook({colors: badgeStart}).badge).toEqual(ownBadge)
})

test("a card on its own ignores the server's image and badge colors", () => {
  const look = getStyledLook({isOnlyCard: true, colors: {...badgeStart, ...badgeEnd}})
  expect(look).toMatchObject({badge: ownBadge, ...getWideImages('zoravEzavStrategy', 'dark')})
})
