import {getColors} from '@app/runtime/theme/getColors'
import {expect, test} from 'vitest'
import {parseOffer, type ServiceOffer} from '../../shared/parseOffer'
import {getOfferColors} from '../common/offerStyles'
import {offerStrip} from './offerStrip'

const colors = getColors()
const camera = {deviceId: 'camera1', channelId: '0', productId: ''}
const plan = parseOffer({chargeType: 'vipStrategy'}, 'banner')
const insight = parseOffer({chargeType: 'aiInsightStrategy', backgroundPicUrl: 'https://example.com/a.png'}, 'banner')

const createBanners = (...offers: ServiceOffer[]) =>
  offerStrip.createBanners({offers, camera, offerColors: getOfferColors(colors), colors})

test('only a single offer gets a large card', () => {
  expect(createBanners(plan)).toMatchObject([{isLarge: true}])
  expect(createBanners(plan, insight)).toMatchObject([{isLarge: false}, {isLarge: false}])
})

test("a large card for AI Insight has the plug-in's image instead of the server's", () => {
  expect(createBanners(insight)).toMatchObject([{image: {uri: expect.stringContaining('bg_aiInsight')}}])
  expect(createBanners(insight, plan)).toMatchObject([{image: {uri: 'https://example.com/a.png'}}, {}])
})
