import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Camera} from '../../shared/camera'
import {readOffer} from '../../shared/readOffer'
import type {Why} from '../common/createOfferLoader'
import {isFilledList, NO_SERVICES, type OfferPlace} from '../common/offerPlace'
import {SAMPLING} from '../core/request'
import {getServiceListBanner} from '../core/services/offerServices'
import {doorbellStrip} from './doorbellStrip'
import {offerStrip, type Strip} from './offerStrip'

interface BannerView extends OfferPlace {
  /** Prefix of the analytics IDs of all tappable elements. */
  elementId: string
  /** Whether the strip ignores the colors of running promotions. */
  hasFixedColors?: boolean
  strip: Strip
}

interface Asked {
  enterFrom: string
  /** View name in `request_from`. */
  from: string
  chargeTypes?: string
  tellsVisibility?: boolean
}

/** Creates the part of a strip's view that fetches and parses its offers. */
const banner = ({enterFrom, from, chargeTypes, tellsVisibility}: Asked) => ({
  enterFrom,
  ask(camera: Camera, why: Why) {
    const fields = {...camera, enter_from: enterFrom, request_from: `${from}_${why}`}
    return getServiceListBanner({
      ...fields,
      // Always true, since requests are only sent while the strip is visible.
      ...(tellsVisibility && {bannerVisible: true}),
      ...(chargeTypes && {chargeTypes}),
    })
  },
  pick: (answer: unknown) => Object(answer).chargeDetail,
  isUsable: isFilledList,
  noneCode: NO_SERVICES,
  strip: offerStrip,
  read: (payload: unknown) => recordsOf(payload).map(record => readOffer(record, 'banner')),
})

const LIVE = 'live_VasRecommend_SlideBanner'

export const bannerViews = {
  ServiceListBannerNew: {
    ...banner({enterFrom: LIVE, from: 'ServiceListBannerNew', tellsVisibility: true}),
    screen: 'ServiceListBannerNew',
    samplingValue: SAMPLING,
    position: 'BannerNew',
    list: 'DeviceServiceListBannerStoreNew',
    faults: 'BannerNew',
    elementId: 'AddSeriviceRecommendBannerNew_',
    shownBy: 'bannerShow',
    tellsChange: 'after load',
  },
  ServiceListBannerPro: {
    ...banner({enterFrom: 'liveView_Banner_Reminder', from: 'serviceListBannerPro', tellsVisibility: true}),
    screen: 'ServiceListBannerPro',
    samplingValue: SAMPLING,
    position: 'BannerPro',
    list: 'DeviceServiceListBannerStore',
    faults: 'BannerPro',
    elementId: 'AddSeriviceRecommendBannerPro_',
    shownBy: 'bannerShow',
    tellsChange: 'after load',
  },
  PetCareServiceMiddle: {
    ...banner({enterFrom: LIVE, from: 'PetCareServiceMiddle', chargeTypes: 'petCareStrategy'}),
    screen: 'PetCareServiceMiddle',
    position: 'PetCareMiddle',
    list: 'PetCareServiceBannerStore',
    faults: 'PetCareServiceMiddle',
    elementId: 'AddSeriviceRecommendBannerNew_',
    shownBy: 'bannerShow',
    tellsChange: 'at once',
    kinds: ['petCareStrategy'],
    hasFixedColors: true,
  },
  ServiceListMiddle: {
    ...banner({enterFrom: 'Doorbell_MiddlePage_banner', from: 'serviceListMiddle'}),
    screen: 'ServiceListMiddle',
    position: 'Middle',
    list: 'middleInfo',
    faults: 'ServiceListMiddle',
    elementId: 'AddSeriviceRecommendBannerNew_',
    strip: doorbellStrip,
    hasFixedColors: true,
  },
} satisfies Record<string, BannerView>

export type {BannerView}
