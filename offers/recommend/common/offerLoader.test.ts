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
  ['a failed load with cached offers', [found(a, 'cache'), {type: 'failed', camera: a}], 'offers'],
  ['a failed load without cached offers', [{type: 'failed', camera: a}], 'retry'],
  [
    'a failed load with an unusable cache entry',
    [
      {type: 'empty', camera: a},
      {type: 'failed', camera: a},
    ],
    'retry',
  ],
  [
    'a retry without a usable response',
    [{type: 'failed', camera: a}, {type: 'retried'}, {type: 'empty', camera: a}],
    'default',
  ],
  ['a late response for the previous camera', [{type: 'cameraChanged', camera: b, show: true}, found()], 'loading'],
])('%s', (_case, events, status) => {
  expect(run(...events)).toMatchObject({status, retrying: false})
})

test.each([
  [
    'a switch to another camera and back in one burst',
    [
      {camera: b, show: true},
      {camera: a, show: true},
    ],
    'refresh',
  ],
  ['a camera change followed by a refresh', [{camera: b, show: true}, {show: true}], 'change'],
  ['a camera change without a device ID', [{camera: {...a, deviceId: ''}, show: true}], 'refresh'],
])('%s', (_case, notices, action) => {
  expect(settleNotices(notices, run(found())).do).toBe(action)
})

test('the last notice decides whether the view is shown', () => {
  const notices = [{camera: b, show: false}, {show: true}]
  expect(settleNotices(notices, run(found()))).toEqual({do: 'change', camera: b, show: true})
})

type Plan = Record<string, {ms?: number; answer?: unknown; code?: number}>
const wait = (ms: number) => new Promise(done => setTimeout(done, ms))

/** Creates a loader with a fake server, which responds by camera, and a fake cache. */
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

test('shows cached offers at once and replaces them with the fetched ones', async () => {
  const {loader, shown} = cloud({a: {answer: called('new')}}, {a: called('old')})
  expect(shown()).toBe('offers: old')
  await loader.start()
  expect(shown()).toBe('offers: new')
})

test('caches a late response for its own camera, but does not show it for the next one', async () => {
  const {loader, shown, kept} = cloud({a: {ms: 30, answer: called('A')}, b: {ms: 5, answer: called('B')}})
  void loader.start()
  loader.notice({camera: b, show: true})
  await wait(50)
  expect(shown()).toBe('offers: B')
  expect(kept).toEqual({a: called('A'), b: called('B')})
})

test('a slow first response does not replace a newer refresh', async () => {
  const plan: Plan = {a: {ms: 30, answer: called('first')}}
  const {loader, shown} = cloud(plan)
  void loader.start()
  plan.a = {answer: called('refreshed')}
  loader.notice({show: true})
  await wait(50)
  expect(shown()).toBe('offers: refreshed')
})

test('treats the "no services" error code as an empty list', async () => {
  const {loader, shown, kept} = cloud({a: {code: 12100}})
  await loader.start()
  expect([shown(), kept]).toEqual(['offers: ', {a: []}])
})

test('keeps the cards after a camera change while hidden, until the view is shown again', async () => {
  const {loader, shown, asked} = cloud({a: {answer: called('A')}, b: {answer: []}})
  await loader.start()
  loader.notice({camera: b, show: false})
  expect([shown(), asked]).toEqual(['offers: A', ['init a']])
  loader.notice({show: true})
  await wait(5)
  expect(shown()).toBe('default: ')
})

test('sends one request for a burst of notices', async () => {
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
])('starts over when shown again after a hidden camera change during %s', async (_case, answer) => {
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
  'a hidden view sends no request on %s and loads once it is shown',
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

test("shows the next user's cached offers first", async () => {
  const {loader, shown, kept} = cloud({a: {answer: called('first')}})
  await loader.start()
  kept.a = called('kept')
  const again = loader.restart()
  expect(shown()).toBe('offers: kept')
  await again
  expect(shown()).toBe('offers: first')
})

test('reports a camera change once, and nothing if the camera stays the same', async () => {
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

test('both the cache read and the request report a missing device ID or unusable data', async () => {
  const nameless = cloud({}, {}, {}, {...a, deviceId: ''})
  await nameless.loader.start()
  const spoilt = cloud({a: {answer: []}}, {a: null})
  await spoilt.loader.start()
  expect([nameless.told, spoilt.told]).toEqual([
    ['less deviceId', 'less deviceId'],
    ['cache return error a', 'return error a'],
  ])
})
