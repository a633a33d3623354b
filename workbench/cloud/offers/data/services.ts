import {byDeviceId} from '../../household/sampleCameras'
import {getImageUrl} from '../../originPlaceholder'
import type {Fields} from '../../types'

export const getPlanStoreUrl = (page: string) => `common/startModule?mk=protect-rn&mn=${page}`
const snapshotsUrl = 'common/startModule?mk=event-snap-oversea-rn&mn=ZoravEzavDeviceIndex'
const insightUrl = 'common/startModule?mk=ai-insight&mn=AIInsightIndex'

/** Service of a camera. Each response contains a part of this data, under its own field names. */
export interface Service {
  kind: 'vipStrategy' | 'zoravEzavStrategy' | 'aiInsightStrategy' | 'networkCardStrategy'
  name: string
  text: string
  status: 'notExist' | 'using' | 'soonExpire' | 'expired' | 'exhausted' | 'insufficient'
  label: string
  link: string
  level?: string
  freePlanUrl?: string
  settingsUrl?: string
  benefits?: {type: string; title: string; text: string; icon: string; link: string}[]
  /** Used and remaining mobile data. */
  dataVolume?: Fields
}

export const benefits = [
  {
    type: 'record',
    title: '30 days of recordings',
    text: 'Stored in the cloud',
    icon: 'cloud',
    link: 'HTTPS://example.com/plans/recordings',
  },
  {
    type: 'search',
    title: 'Find any moment',
    text: 'Just describe it',
    icon: 'search',
    link: getPlanStoreUrl('vipStrategyIndex'),
  },
  {type: 'share', title: 'Share with your family', text: 'With up to 5 people', icon: 'share', link: ''},
].map(benefit => ({...benefit, icon: getImageUrl(`icon ${benefit.icon}`)}))

export const eventSnapshots: Service = {
  kind: 'zoravEzavStrategy',
  name: 'Event snapshots',
  status: 'using',
  label: 'In use',
  text: 'A snapshot with every alert',
  link: snapshotsUrl,
  settingsUrl: snapshotsUrl,
  benefits: benefits.slice(0, 2),
}
export const aiInsight: Service = {
  kind: 'aiInsightStrategy',
  name: 'AI Insight',
  status: 'notExist',
  label: 'New',
  text: 'Ask what happened while you were away',
  link: insightUrl,
  freePlanUrl: getPlanStoreUrl('vipStrategyFreeStrategy'),
}
const createDataPlan = (status: Service['status'], label: string, dataVolume: Fields): Service => ({
  kind: 'networkCardStrategy',
  name: 'Mobile data',
  status,
  label,
  text: 'For cameras without Wi-Fi',
  link: getPlanStoreUrl('vipStrategyIndex'),
  dataVolume,
})

/** Services of cameras besides cloud plans and AI insight, by device ID. */
export const extraServices = byDeviceId<Service[]>({
  frontDoor: [eventSnapshots],
  recordingEvents: [eventSnapshots],
  recordingContinuously: [eventSnapshots],
  withoutRecordingModes: [eventSnapshots],
  encrypted: [
    createDataPlan('insufficient', 'Running low', {totalFlows: '5 GB', remainFlows: '0.4 GB', flowsType: 'limited'}),
  ],
  // The app shows "Unlimited" as the amount, although the data is used up.
  withYearlyAppStorePlan: [
    createDataPlan('exhausted', 'Used up', {totalFlows: '', remainFlows: '', flowsType: 'unlimited'}),
  ],
})

/** Pet care service, which is only offered for one camera. */
export const petCare = {
  chargeType: 'petCareStrategy',
  chargeName: 'Pet care',
  desc: 'See what your pet did today',
  status: 'notExist',
  statusDesc: 'New',
  hasFree: true,
  freeUrl: getPlanStoreUrl('vipStrategyFreeStrategy'),
  chargeUrl: getPlanStoreUrl('vipStrategyGoods'),
}
export const petCareStorageInfo = {
  chargeName: 'Pet care',
  strategyManageDesc: "Save your pet's best moments",
  storageManageBackImg: getImageUrl('backdrop pet'),
  url: getPlanStoreUrl('vipStrategyGoods'),
  infoDescList: [
    {title: 'Daily video', desc: 'The highlights of each day', img: getImageUrl('icon calendar')},
    {title: 'Meals', desc: 'When your pet eats and drinks', img: ''},
  ],
}
