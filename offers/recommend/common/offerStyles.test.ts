import {getColors} from '@app/runtime/theme/getColors'
import {expect, test} from 'vitest'
import type {Camera} from '../../shared/camera'
import {parseOffer, type ServiceOffer} from '../../shared/parseOffer'
import {doorbellStrip} from '../banners/doorbellStrip'
import {offerStrip} from '../banners/offerStrip'
import {toServiceRows} from '../list/toServiceRows'
import {parseRecommendations} from '../popups/recommendations'
import {getLabelColors, getOfferColors, titleColor} from './offerStyles'

const colors = getColors()
const camera = {deviceId: 'd1', channelId: '0', productId: ''}
const offer = (chargeType: string, status?: string, more = {}) => parseOffer({chargeType, status, ...more}, 'banner')

test("matches the server's colors by key prefix and ignores resources without a color", () => {
  const ofOffers = getOfferColors(colors, {
    vas_serviceList_banner_titleColor_vip_plus_2025: {color: '#111'},
    vas_serviceList_banner_titleColor_vip_basic_2025: 'https://example.com/picture.png',
  })
  expect(titleColor(offer('vipStrategy', 'using', {level: 'PLUS'}), ofOffers)).toBe('#111')
  expect(titleColor(offer('vipStrategy', 'using'), ofOffers)).toBe(colors.c213)
  expect(titleColor(offer('vipStrategy', 'using', {level: 'Gold'}), ofOffers)).toBe(colors.c213)
  expect(getLabelColors(offer('vipStrategy', undefined, {supportAIInsight: true}), ofOffers)[1]).toBe('#70FB81')
})

test("only a single offer gets a large card, on which AI Insight uses the plug-in's own image", () => {
  const insight = offer('aiInsightStrategy', 'notExist', {backgroundPicUrl: 'https://example.com/a.png'})
  const ofOffers = getOfferColors(colors)
  const cards = (...offers: ServiceOffer[]) => offerStrip.createBanners({offers, camera, offerColors: ofOffers, colors})
  expect(cards(insight)).toMatchObject([{isLarge: true, image: {uri: expect.stringContaining('bg_aiInsight')}}])
  expect(cards(insight, offer('vipStrategy'))).toMatchObject([
    {isLarge: false, image: {uri: 'https://example.com/a.png'}},
    {isLarge: false},
  ])
})

test.each([
  ['networkCardStrategy', 'notExist', 'dataPlan'],
  ['vipStrategy', 'expired', 'offered'],
  ['vipStrategy', undefined, 'active'],
  ['unheardOf', 'soonExpire', 'active'],
])('%s with status %s is shown as row type %s', (kind, status, row) => {
  expect(toServiceRows([offer(kind, status)])[0]?.row).toBe(row)
})

test("a doorbell card opens the camera's page, or the account's page if there is no camera", () => {
  const targets = (camera: Camera) =>
    doorbellStrip
      .createBanners({
        offers: [offer('zoravEzavStrategy'), offer('petCareStrategy')],
        camera,
        offerColors: getOfferColors(colors),
        colors,
      })
      .map(({target}) => target)
  expect(targets(camera)).toEqual([{mk: 'event-snap-oversea-rn', mn: 'ZoravEzavDeviceIndex', camera}])
  expect(targets({...camera, deviceId: ''})).toEqual([{mk: 'event-snap-oversea-rn', mn: 'ZoravEzavAccountIndex'}])
  expect(doorbellStrip.getFallbackTarget(camera)).toEqual({mk: 'protect-rn', mn: 'vipStrategyServiceDetail', camera})
})

test('sorts recommendations by weight, even if the weight is a string, and skips null entries', () => {
  const named = (weight: unknown, title: string) => ({weight, materialInfo: {title}})
  const materialList = [named(5, 'b'), null, named('12', 'a'), named('heavy', 'c'), {materialInfo: null}]
  expect(parseRecommendations({materialList}, true).map(({title}) => title)).toEqual(['a', 'b', 'c', ''])
  expect(parseRecommendations({materialList})[0]?.title).toBe('b')
  expect(parseRecommendations({materialList: 'none'})).toEqual([])
})
