import {toRecords} from '@app/runtime/parse/toRecords'
import type {Camera} from '../../shared/camera'
import {parseOffer} from '../../shared/parseOffer'
import type {LoadReason} from '../common/createOfferLoader'
import {NO_SERVICES_CODE, type OfferViewConfig} from '../common/offerViewConfig'
import {SAMPLING_VALUE} from '../core/request'
import {getServiceListBanner} from '../core/services/offerServices'
import {doorbellStrip} from './doorbellStrip'
import {offerStrip, type Strip} from './offerStrip'

interface BannerView extends OfferViewConfig {
  /** Prefix of the analytics IDs of all tappable elements. */
  elementId: string
  /** Whether the strip ignores the colors of running promotions. */
  hasFixedColors?: boolean
  strip: Strip
}

interface BannerOptions {
  enterFrom: string
  /** View name that requests send in `request_from`. */
  from: string
  chargeTypes?: string
  sendsVisibility?: boolean
}

/** Creates the part of a strip's configuration that fetches and parses its offers. */
const createBannerSource = ({enterFrom, from, chargeTypes, sendsVisibility}: BannerOptions) => ({
  enterFrom,
  fetchResponse(camera: Camera, reason: LoadReason) {
    const fields = {...camera, enter_from: enterFrom, request_from: `${from}_${reason}`}
    return getServiceListBanner({
      ...fields,
      // Always true, since requests are only sent while the strip is visible.
      ...(sendsVisibility && {bannerVisible: true}),
      ...(chargeTypes && {chargeTypes}),
    })
  },
  getPayload: (response: unknown) => Object(response).chargeDetail,
  noneCode: NO_SERVICES_CODE,
  strip: offerStrip,
  parseOffers(payload: unknown) {
    const hasOffers = Array.isArray(payload) && payload.length > 0
    return hasOffers ? toRecords(payload).map(record => parseOffer(record, 'banner')) : undefined
  },
})

const LIVE_VIEW_ENTRY = 'live_VasRecommend_SlideBanner'

export const bannerViews = {
  ServiceListBannerNew: {
    ...createBannerSource({enterFrom: LIVE_VIEW_ENTRY, from: 'ServiceListBannerNew', sendsVisibility: true}),
    screen: 'ServiceListBannerNew',
    samplingValue: SAMPLING_VALUE,
    position: 'BannerNew',
    list: 'DeviceServiceListBannerStoreNew',
    faultPrefix: 'BannerNew',
    elementId: 'AddSeriviceRecommendBannerNew_',
    visibilityField: 'bannerShow',
    reportsCameraChange: 'after load',
  },
  ServiceListBannerPro: {
    ...createBannerSource({enterFrom: 'liveView_Banner_Reminder', from: 'serviceListBannerPro', sendsVisibility: true}),
    screen: 'ServiceListBannerPro',
    samplingValue: SAMPLING_VALUE,
    position: 'BannerPro',
    list: 'DeviceServiceListBannerStore',
    faultPrefix: 'BannerPro',
    elementId: 'AddSeriviceRecommendBannerPro_',
    visibilityField: 'bannerShow',
    reportsCameraChange: 'after load',
  },
  PetCareServiceMiddle: {
    ...createBannerSource({enterFrom: LIVE_VIEW_ENTRY, from: 'PetCareServiceMiddle', chargeTypes: 'petCareStrategy'}),
    screen: 'PetCareServiceMiddle',
    position: 'PetCareMiddle',
    list: 'PetCareServiceBannerStore',
    faultPrefix: 'PetCareServiceMiddle',
    elementId: 'AddSeriviceRecommendBannerNew_',
    visibilityField: 'bannerShow',
    reportsCameraChange: 'at once',
    kinds: ['petCareStrategy'],
    hasFixedColors: true,
  },
  ServiceListMiddle: {
    ...createBannerSource({enterFrom: 'Doorbell_MiddlePage_banner', from: 'serviceListMiddle'}),
    screen: 'ServiceListMiddle',
    position: 'Middle',
    list: 'middleInfo',
    faultPrefix: 'ServiceListMiddle',
    elementId: 'AddSeriviceRecommendBannerNew_',
    strip: doorbellStrip,
    hasFixedColors: true,
  },
} satisfies Record<string, BannerView>

export type {BannerView}
