import {expect, test} from 'vitest'
import {readOffer} from '../../shared/readOffer'
import {createOfferLoader, type OfferView} from './createOfferLoader'
import {type LoadEvent, loadReducer, startLoad} from './loadReducer'
import {isFilledList} from './offerPlace'
import {settleNotices} from './settleNotices'

const a = {deviceId: 'a', channelId: '0', productId: ''}
const b = {...a, deviceId: 'b'}
const offers = [readOffer({chargeName: 'Cloud'}, 'banner')]
const run = (...events: LoadEvent[]) => events.reduce(loadReducer, startLoad(a))
const found = (camera = a, source: 'cache' | 'network' = 'network'): LoadEvent => ({
  type: 'found',
  camera,
  offers,
  source,
})

test.each<[string, LoadEvent[], string]>([
  ['cached offers outlive a failure', [found(a, 'cache'), {type: 'failed', camera: a}], 'offers'],
  ['nothing cached, and the cloud fails', [{type: 'failed', camera: a}], 'retry'],
  [
    'an unreadable cache, then a failure',
    [
      {type: 'empty', camera: a},
      {type: 'failed', camera: a},
    ],
    'retry',
  ],
  [
    'a retry that brings nothing',
    [{type: 'failed', camera: a}, {type: 'retried'}, {type: 'empty', camera: a}],
    'default',
  ],
  ['a late answer of the camera before', [{type: 'cameraChanged', camera: b, show: true}, found()], 'loading'],
])('%s', (_case, events, status) => {
  expect(run(...events)).toMatchObject({status, retrying: false})
})

test.each([
  [
    'there and back within one burst',
    [
      {camera: b, show: true},
      {camera: a, show: true},
    ],
    'refresh',
  ],
  ['a change wins over a refresh', [{camera: b, show: true}, {show: true}], 'change'],
  ['a change without a camera', [{camera: {...a, deviceId: ''}, show: true}], 'refresh'],
])('%s', (_case, notices, action) => {
  expect(settleNotices(notices, run(found())).do).toBe(action)
})

test('whether a view shows follows the last notice', () => {
  const notices = [{camera: b, show: false}, {show: true}]
  expect(settleNotices(notices, run(found()))).toEqual({do: 'change', camera: b, show: true})
})

type Plan = Record<string, {ms?: number; answer?: unknown; code?: number}>
const wait = (ms: number) => new Promise(done => setTimeout(done, ms))

/** A cloud that answers by camera, and a cache beside it. */
function cloud(
  plan: Plan,
  kept: Record<string, unknown> = {},
  more: Partial<OfferView> = {},
  first = a,
  isShown?: boolean,
) {
  const asked: string[] = []
  const told: string[] = []
  const view: OfferView = {
    async ask({deviceId}, why) {
      asked.push(`${why} ${deviceId}`)
      const {ms = 1, answer, code} = plan[deviceId] ?? {}
      await wait(ms)
      if (code) throw {code}
      return answer
    },
    pick: answer => answer,
    isUsable: isFilledList,
    read: payload => (payload as unknown[]).map(item => readOffer(item, 'banner')),
    cached: ({deviceId}) => (deviceId in kept ? {payload: kept[deviceId]} : undefined),
    keep({deviceId}, payload) {
      kept[deviceId] = payload
    },
    none: {code: 12100, payload: []},
    onFault: (fault, {deviceId}) => told.push(`${fault} ${deviceId}`.trim()),
    onChange: ({camera, show, offers}) =>
      told.push(`${show ? 'shown' : 'hidden'} ${camera.deviceId}: ${offers?.map(({name}) => name)}`),
    ...more,
  }
  const loader = createOfferLoader(view, first, isShown)
  const shown = () => `${loader.read().status}: ${loader.read().offers.map(({name}) => name)}`
  return {asked, kept, told, loader, shown}
}
const called = (chargeName: string) => [{chargeName}]

test('cached offers show at once, and the fresh ones take their place', async () => {
  const {loader, shown} = cloud({a: {answer: called('new')}}, {a: called('old')})
  expect(shown()).toBe('offers: old')
  await loader.start()
  expect(shown()).toBe('offers: new')
})

test('a late answer is kept for its own camera and not shown for the next', async () => {
  const {loader, shown, kept} = cloud({a: {ms: 30, answer: called('A')}, b: {ms: 5, answer: called('B')}})
  void loader.start()
  loader.notice({camera: b, show: true})
  await wait(50)
  expect(shown()).toBe('offers: B')
  expect(kept).toEqual({a: called('A'), b: called('B')})
})

test('a slow first answer does not undo a refresh', async () => {
  const plan: Plan = {a: {ms: 30, answer: called('first')}}
  const {loader, shown} = cloud(plan)
  void loader.start()
  plan.a = {answer: called('refreshed')}
  loader.notice({show: true})
  await wait(50)
  expect(shown()).toBe('offers: refreshed')
})

test('the refusal that means "no services" is an answer', async () => {
  const {loader, shown, kept} = cloud({a: {code: 12100}})
  await loader.start()
  expect([shown(), kept]).toEqual(['offers: ', {a: []}])
})

test('a hidden change keeps the cards until the view shows again', async () => {
  const {loader, shown, asked} = cloud({a: {answer: called('A')}, b: {answer: []}})
  await loader.start()
  loader.notice({camera: b, show: false})
  expect([shown(), asked]).toEqual(['offers: A', ['init a']])
  loader.notice({show: true})
  await wait(5)
  expect(shown()).toBe('default: ')
})

test('a burst of notices makes one request', async () => {
  const {loader, shown, asked} = cloud({a: {answer: called('A')}, b: {answer: called('B')}}, {}, {gather: 20})
  await loader.start()
  loader.notice({camera: b, show: true})
  loader.notice({camera: a, show: true})
  await wait(40)
  expect([shown(), asked]).toEqual(['offers: A', ['init a', 'refresh a']])
})

test.each<[string, Plan[string]]>([
  ['a load', {ms: 10, answer: called('A')}],
  ['a retry', {code: 1}],
])('a hidden change during %s: the view begins anew when it is next shown', async (_case, answer) => {
  const {loader, shown, asked} = cloud({a: answer, b: {code: 1}})
  const loading = loader.start()
  if (answer?.code) {
    await loading
    void loader.retry()
  }
  loader.notice({camera: b, show: false})
  await wait(20)
  loader.notice({show: true})
  expect([shown(), asked.at(-1)]).toEqual(['loading: ', 'init b'])
  await wait(10)
  expect(shown()).toBe('retry: ')
})

test.each(['start', 'restart'] as const)(
  'a hidden view asks nothing at its %s: it begins when it is next shown',
  async begin => {
    const {loader, shown, asked} = cloud({a: {code: 1}}, {}, {}, a, false)
    await loader[begin]()
    expect([shown(), asked]).toEqual(['default: ', []])
    loader.notice({show: true})
    expect(shown()).toBe('loading: ')
    await wait(10)
    expect(shown()).toBe('retry: ')
  },
)

test('another user begins with what the phone kept of theirs', async () => {
  const {loader, shown, kept} = cloud({a: {answer: called('first')}})
  await loader.start()
  kept.a = called('kept')
  const again = loader.restart()
  expect(shown()).toBe('offers: kept')
  await again
  expect(shown()).toBe('offers: first')
})

test('another camera is told of once, and none where it stays', async () => {
  const plan = {a: {answer: called('A')}, b: {answer: called('B')}}
  const atOnce = cloud(plan, {}, {tellsChange: 'at once', gather: 5})
  const later = cloud(plan, {}, {tellsChange: 'after load'})
  for (const {loader} of [atOnce, later]) {
    await loader.start()
    loader.notice({camera: a, show: true})
    await wait(10)
    loader.notice({camera: b, show: true})
    loader.notice({camera: b, show: true})
    await wait(20)
    loader.notice({camera: a, show: false})
    await wait(20)
  }
  expect([atOnce.told, later.told]).toEqual([['shown b: A', 'hidden a: B'], ['shown b: B']])
})

test('what is wrong with a launch is told by what reads it: the phone and the cloud', async () => {
  const nameless = cloud({}, {}, {}, {...a, deviceId: ''})
  await nameless.loader.start()
  const spoilt = cloud({a: {answer: []}}, {a: null})
  await spoilt.loader.start()
  expect([nameless.told, spoilt.told]).toEqual([
    ['less deviceId', 'less deviceId'],
    ['cache return error a', 'return error a'],
  ])
})
