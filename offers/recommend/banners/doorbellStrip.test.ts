import {getColors} from '@app/runtime/theme/getColors'
import {expect, test} from 'vitest'
import type {Camera} from '../../shared/camera'
import {parseOffer} from '../../shared/parseOffer'
import {getOfferColors} from '../common/offerStyles'
import {doorbellStrip} from './doorbellStrip'

const colors = getColors()
const camera = {deviceId: 'camera1', channelId: '0', productId: ''}
const noCamera = {...camera, deviceId: ''}
const snapshots = parseOffer({chargeType: 'zoravEzavStrategy'}, 'banner')
/** Service without a page that this strip could open. */
const petCare = parseOffer({chargeType: 'petCareStrategy'}, 'banner')

const createBanners = (camera: Camera) =>
  doorbellStrip.createBanners({offers: [snapshots, petCare], camera, offerColors: getOfferColors(colors), colors})

test("a card opens the service's page for the camera", () => {
  const target = {mk: 'event-snap-oversea-rn', mn: 'ZoravEzavDeviceIndex', camera}
  expect(createBanners(camera)[0]?.target).toEqual(target)
})

test("a card opens the service's page for the account if there is no camera", () => {
  const target = {mk: 'event-snap-oversea-rn', mn: 'ZoravEzavAccountIndex'}
  expect(createBanners(noCamera)[0]?.target).toEqual(target)
})

test('skips services without a page', () => {
  expect(createBanners(camera)).toMatchObject([{kind: snapshots.kind}])
})

test("the fallback card opens the camera's plan", () => {
  const target = {mk: 'protect-rn', mn: 'vipStrategyServiceDetail', camera}
  expect(doorbellStrip.getFallbackTarget(camera)).toEqual(target)
})
