import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Camera} from '../../shared/camera'
import {readOffer} from '../../shared/readOffer'
import type {OfferPlace} from '../common/offerPlace'
import {SAMPLING} from '../core/request'
import {getServiceListPage} from '../core/services/offerServices'

interface ListView extends OfferPlace {
  /** Prefix of the analytics IDs of all tappable elements. */
  elementId: string
  retryId: string
}

const all = 'vipStrategy,aiInsightStrategy,zoravEzavStrategy,networkCardStrategy'

/** Creates the part of a view that fetches and parses all services of a camera. An empty list is a valid response. */
const services = (enterFrom: string) => ({
  enterFrom,
  samplingValue: SAMPLING,
  ask: (camera: Camera) => getServiceListPage({...camera, chargeTypes: all, enter_from: enterFrom}),
  pick: (answer: unknown) => Object(answer).serviceList,
  isUsable: (payload: unknown) => Array.isArray(payload),
  read: (payload: unknown) => recordsOf(payload).map(record => readOffer(record, 'list')),
})

export const serviceTab: ListView = {
  ...services('liveView_recommendService'),
  screen: 'ServiceListPro',
  position: 'liveView_recommendService',
  list: 'DeviceServiceTab',
  faults: 'TabPro',
  elementId: 'AddSeriviceRecommendTabPro_',
  retryId: 'AddSeriviceRecommendTabPro_retry_ok84h5',
  shownBy: 'tabShow',
  tellsChange: 'at once',
}

export const servicePage: ListView = {
  ...services('live_VasRecommend_LandingPage'),
  screen: 'ServiceListPage',
  position: 'liveView_tabSupportedCloudService',
  list: 'DeviceServiceListStroeNew',
  faults: 'serviceListPage',
  elementId: 'AddSeriviceRecommendListPage_',
  retryId: 'AddSeriviceRecommendBanner_retry_ok84h5',
  renewsItself: true,
}

export type {ListView}
