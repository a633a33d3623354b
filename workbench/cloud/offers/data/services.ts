import {pictureOf} from '../../here'
import type {Fields} from '../../types'

const store = (page: string) => `common/startModule?mk=protect-rn&mn=${page}`
const snapshots = 'common/startModule?mk=event-snap-oversea-rn&mn=ZoravEzavDeviceIndex'
const insight = 'common/startModule?mk=ai-insight&mn=AIInsightIndex'

/** A service of a camera, of which each answer of the cloud tells a part in words of its own. */
export interface Service {
  kind: 'vipStrategy' | 'zoravEzavStrategy' | 'aiInsightStrategy' | 'networkCardStrategy' | 'petCareStrategy'
  name: string
  text: string
  status: 'notExist' | 'using' | 'soonExpire' | 'expired' | 'exhausted' | 'insufficient'
  label: string
  link: string
  level?: string
  free?: string
  settings?: string
  benefits?: {type: string; title: string; text: string; icon: string; link: string}[]
  data?: Fields
}

const benefits = [
  {
    type: 'record',
    title: 'Recordings of 30 days',
    text: 'Kept in the cloud',
    icon: 'cloud',
    link: 'HTTPS://example.com/plans/recordings',
  },
  {
    type: 'search',
    title: 'Find what happened',
    text: 'By a few words',
    icon: 'search',
    link: store('vipStrategyIndex'),
  },
  {type: 'share', title: 'Share with your family', text: 'Up to five people', icon: 'share', link: ''},
].map(benefit => ({...benefit, icon: pictureOf(`icon ${benefit.icon}`)}))

const plan = (level: string, status: Service['status'], more: Partial<Service> = {}): Service => ({
  kind: 'vipStrategy',
  name: `Cloud plan ${level}`,
  level,
  status,
  label: {using: 'In use', soonExpire: 'Ends soon', expired: 'Ended'}[status as string] ?? 'New',
  text: status === 'using' ? 'Every recording is safe' : 'Your recordings, safe for 30 days',
  link: store(status === 'notExist' ? 'vipStrategyGoods' : 'vipStrategyServiceDetail'),
  ...more,
})
const eventSnapshots: Service = {
  kind: 'zoravEzavStrategy',
  name: 'Event snapshots',
  status: 'using',
  label: 'In use',
  text: 'A picture of every alert',
  link: snapshots,
  settings: snapshots,
  benefits: benefits.slice(0, 2),
}
const aiInsight: Service = {
  kind: 'aiInsightStrategy',
  name: 'AI insight',
  status: 'notExist',
  label: 'New',
  text: 'Ask what happened while you were away',
  link: insight,
  free: store('vipStrategyFreeStrategy'),
}
const dataPlan = (status: Service['status'], label: string, data: Fields): Service => ({
  kind: 'networkCardStrategy',
  name: 'Mobile data',
  status,
  label,
  text: 'For cameras without Wi-Fi',
  link: store('vipStrategyIndex'),
  data,
})

const full = [plan('Plus', 'using', {benefits}), eventSnapshots, aiInsight]
const inUse = [plan('Basic', 'using')]
const ended = [plan('Basic', 'expired')]

const cameras = (services: Service[], ...ids: (string | number)[]) =>
  Object.fromEntries(ids.map(id => [typeof id === 'number' ? `c${id}` : id, services]))

/** What each camera has and lacks. Whoever is not named has no plan yet. */
export const servicesOf: Record<string, Service[]> = {
  ...cameras(full, 'd1', 33, 34, 35),
  ...cameras(inUse, 'd2', 2, 10, 11, 12, 13, 14, 15, 17, 19, 21, 22, 23),
  ...cameras(ended, 1, 16),
  ...cameras([plan('Basic', 'expired', {free: store('vipStrategyFreeStrategy')})], 32),
  ...cameras(
    [
      plan('Basic', 'soonExpire'),
      dataPlan('insufficient', 'Little left', {totalFlows: '5 GB', remainFlows: '0.4 GB', flowsType: 'limited'}),
    ],
    31,
  ),
  ...cameras([plan('Plus', 'using', {benefits})], 36),
  ...cameras([], 37),
  ...cameras(
    [
      plan('Basic', 'notExist'),
      dataPlan('exhausted', 'Used up', {totalFlows: '', remainFlows: '', flowsType: 'unlimited'}),
    ],
    39,
  ),
}
export const noPlan = [plan('Basic', 'notExist')]

/** For the camera that watches pets. */
export const petCare = {
  chargeType: 'petCareStrategy',
  chargeName: 'Pet care',
  desc: 'See what your pet did today',
  status: 'notExist',
  statusDesc: 'New',
  hasFree: true,
  freeUrl: store('vipStrategyFreeStrategy'),
  chargeUrl: store('vipStrategyGoods'),
}
export const petStorage = {
  chargeName: 'Pet care',
  strategyManageDesc: "Keeps your pet's best moments",
  storageManageBackImg: pictureOf('backdrop pet'),
  url: store('vipStrategyGoods'),
  infoDescList: [
    {title: 'Diary', desc: 'A film of every day', img: pictureOf('icon calendar')},
    {title: 'Meals', desc: 'When it ate and drank', img: ''},
  ],
}
