import {expect, test} from 'vitest'
import {parseOffer} from '../../shared/parseOffer'
import {createOfferLoader, type OfferLoaderOptions} from './createOfferLoader'
import {mergeNotices} from './mergeNotices'
import {
  createOfferLoadState,
  getOfferContent,
  type OfferContent,
  type OfferLoadAction,
  offerLoadReducer,
} from './offerLoadReducer'

const cameraA = {deviceId: 'a', channelId: '0', productId: ''}
const cameraB = {...cameraA, deviceId: 'b'}
const offers = [parseOffer({chargeName: 'Cloud'}, 'banner')]
const run = (...events: OfferLoadAction[]) => events.reduce(offerLoadReducer, createOfferLoadState(cameraA))
const createFoundEvent = (camera = cameraA, source: 'cache' | 'network' = 'network'): OfferLoadAction => ({
  type: 'found',
  camera,
  offers,
  source,
})

test.each<[string, OfferLoadAction[], string]>([
  [
    'keeps cached offers after a failed load',
    [createFoundEvent(cameraA, 'cache'), {type: 'failed', camera: cameraA}],
    'offers',
  ],
  ['shows a retry button after a failed load without cached offers', [{type: 'failed', camera: cameraA}], 'retry'],
  [
    'shows a retry button after a failed load with an unusable cache entry',
    [
      {type: 'empty', camera: cameraA},
      {type: 'failed', camera: cameraA},
    ],
    'retry',
  ],
  [
    'shows the fallback card after a retry with an unusable response',
    [{type: 'failed', camera: cameraA}, {type: 'retried'}, {type: 'empty', camera: cameraA}],
    'default',
  ],
  [
    'ignores a late response for the previous camera',
    [{type: 'cameraChanged', camera: cameraB, show: true}, createFoundEvent()],
    'loading',
  ],
])('%s', (_case, events, status) => {
  expect(run(...events)).toMatchObject({status, retrying: false})
})

test.each<[string, OfferLoadAction[], OfferContent]>([
  ['a spinner at first', [], 'loading'],
  ["a camera's offers", [createFoundEvent()], 'offers'],
  ['that a camera has no services', [{type: 'found', camera: cameraA, offers: [], source: 'network'}], 'none'],
  ['the fallback card after an unusable response', [{type: 'empty', camera: cameraA}], 'fallback'],
  ['a retry button after a failed load', [{type: 'failed', camera: cameraA}], 'retry'],
  ['a spinner during a retry', [{type: 'failed', camera: cameraA}, {type: 'retried'}], 'loading'],
  [
    'the retry button again if the view was hidden during a retry',
    [{type: 'failed', camera: cameraA}, {type: 'retried'}, {type: 'cameraChanged', camera: cameraA, show: false}],
    'retry',
  ],
])('a view shows %s', (_case, events, content) => {
  expect(getOfferContent(run(...events))).toBe(content)
})

test.each([
  [
    'only refreshes after a switch to another camera and back in one burst',
    [
      {camera: cameraB, show: true},
      {camera: cameraA, show: true},
    ],
    'refresh',
  ],
  ['changes the camera even if a refresh notice follows', [{camera: cameraB, show: true}, {show: true}], 'change'],
  ['only refreshes if the new camera has no device ID', [{camera: {...cameraA, deviceId: ''}, show: true}], 'refresh'],
])('%s', (_case, notices, action) => {
  expect(mergeNotices(notices, run(createFoundEvent())).action).toBe(action)
})

test('the last notice decides whether the view is shown', () => {
  const notices = [{camera: cameraB, show: false}, {show: true}]
  expect(mergeNotices(notices, run(createFoundEvent()))).toEqual({action: 'change', camera: cameraB, show: true})
})

type Plan = Record<string, {ms?: number; answer?: unknown; code?: number}>
const wait = (ms: number) => new Promise(done => setTimeout(done, ms))

/** Creates a loader with a fake cache and a fake server, which has one response per camera. */
function createTestLoader(
  plan: Plan,
  cache: Record<string, unknown> = {},
  {debounceMs, reportsCameraChange}: {debounceMs?: number; reportsCameraChange?: 'at once' | 'after load'} = {},
  first = cameraA,
  isShown?: boolean,
) {
  const requests: string[] = []
  const reports: string[] = []
  const options: OfferLoaderOptions = {
    config: {
      getPayload: response => response,
      parseOffers: payload =>
        Array.isArray(payload) && payload.length > 0 ? payload.map(item => parseOffer(item, 'banner')) : undefined,
      noneCode: 12100,
      reportsCameraChange,
    },
    async request({deviceId}, reason) {
      requests.push(`${reason} ${deviceId}`)
      const {ms = 1, answer, code} = plan[deviceId] ?? {}
      await wait(ms)
      if (code) throw {code}
      return answer
    },
    cache: {
      read: ({deviceId}) => (deviceId in cache ? {payload: cache[deviceId], entry: {}} : undefined),
      write({deviceId}, payload) {
        cache[deviceId] = payload
      },
    },
    reporter: {
      reportFailure() {},
      reportFault: (fault, {deviceId}) => void reports.push(`${fault} ${deviceId}`.trim()),
      reportCameraChange: ({camera, show, offers}) =>
        void reports.push(`${show ? 'shown' : 'hidden'} ${camera.deviceId}: ${offers?.map(({name}) => name)}`),
    },
    debounceMs,
  }
  const loader = createOfferLoader(options, first, isShown)
  const shown = () => `${loader.getLoad().status}: ${loader.getLoad().offers.map(({name}) => name)}`
  return {requests, cache, reports, loader, shown}
}
const createPayload = (chargeName: string) => [{chargeName}]

test('shows cached offers at once and replaces them with the fetched ones', async () => {
  const {loader, shown} = createTestLoader({a: {answer: createPayload('new')}}, {a: createPayload('old')})
  expect(shown()).toBe('offers: old')
  await loader.start()
  expect(shown()).toBe('offers: new')
})

test('caches a late response for its own camera, but does not show it for the next one', async () => {
  const {loader, shown, cache} = createTestLoader({
    a: {ms: 30, answer: createPayload('A')},
    b: {ms: 5, answer: createPayload('B')},
  })
  void loader.start()
  loader.notice({camera: cameraB, show: true})
  await wait(50)
  expect(shown()).toBe('offers: B')
  expect(cache).toEqual({a: createPayload('A'), b: createPayload('B')})
})

test('a slow first response does not replace a newer refresh', async () => {
  const plan: Plan = {a: {ms: 30, answer: createPayload('first')}}
  const {loader, shown} = createTestLoader(plan)
  void loader.start()
  plan.a = {answer: createPayload('refreshed')}
  loader.notice({show: true})
  await wait(50)
  expect(shown()).toBe('offers: refreshed')
})

test('treats the "no services" error code as an empty list', async () => {
  const {loader, shown, cache} = createTestLoader({a: {code: 12100}})
  await loader.start()
  expect([shown(), cache]).toEqual(['offers: ', {a: []}])
})

test('keeps showing the offers if the camera changes while the view is hidden, until it is shown again', async () => {
  const {loader, shown, requests} = createTestLoader({a: {answer: createPayload('A')}, b: {answer: []}})
  await loader.start()
  loader.notice({camera: cameraB, show: false})
  expect([shown(), requests]).toEqual(['offers: A', ['init a']])
  loader.notice({show: true})
  await wait(5)
  expect(shown()).toBe('default: ')
})

test('sends one request for a burst of notices', async () => {
  const {loader, shown, requests} = createTestLoader(
    {a: {answer: createPayload('A')}, b: {answer: createPayload('B')}},
    {},
    {debounceMs: 20},
  )
  await loader.start()
  loader.notice({camera: cameraB, show: true})
  loader.notice({camera: cameraA, show: true})
  await wait(40)
  expect([shown(), requests]).toEqual(['offers: A', ['init a', 'refresh a']])
})

test.each<[string, Plan[string]]>([
  ['a load', {ms: 10, answer: createPayload('A')}],
  ['a retry', {code: 1}],
])('starts over when the view is shown again after the camera changed during %s', async (_case, answer) => {
  const {loader, shown, requests} = createTestLoader({a: answer, b: {code: 1}})
  const loading = loader.start()
  if (answer?.code) {
    await loading
    void loader.retry()
  }
  loader.notice({camera: cameraB, show: false})
  await wait(20)
  loader.notice({show: true})
  expect([shown(), requests.at(-1)]).toEqual(['loading: ', 'init b'])
  await wait(10)
  expect(shown()).toBe('retry: ')
})

test.each(['start', 'restart'] as const)(
  'a hidden view sends no request on %s and loads once it is shown',
  async begin => {
    const {loader, shown, requests} = createTestLoader({a: {code: 1}}, {}, {}, cameraA, false)
    await loader[begin]()
    expect([shown(), requests]).toEqual(['default: ', []])
    loader.notice({show: true})
    expect(shown()).toBe('loading: ')
    await wait(10)
    expect(shown()).toBe('retry: ')
  },
)

test("shows the next user's cached offers first", async () => {
  const {loader, shown, cache} = createTestLoader({a: {answer: createPayload('first')}})
  await loader.start()
  cache.a = createPayload('kept')
  const again = loader.restart()
  expect(shown()).toBe('offers: kept')
  await again
  expect(shown()).toBe('offers: first')
})

test('reports a camera change once, and nothing if the camera stays the same', async () => {
  const plan = {a: {answer: createPayload('A')}, b: {answer: createPayload('B')}}
  const atOnce = createTestLoader(plan, {}, {reportsCameraChange: 'at once', debounceMs: 5})
  const later = createTestLoader(plan, {}, {reportsCameraChange: 'after load'})
  for (const {loader} of [atOnce, later]) {
    await loader.start()
    loader.notice({camera: cameraA, show: true})
    await wait(10)
    loader.notice({camera: cameraB, show: true})
    loader.notice({camera: cameraB, show: true})
    await wait(20)
    loader.notice({camera: cameraA, show: false})
    await wait(20)
  }
  expect([atOnce.reports, later.reports]).toEqual([['shown b: A', 'hidden a: B'], ['shown b: B']])
})

test('both the cache read and the request report a missing device ID or unusable data', async () => {
  const nameless = createTestLoader({}, {}, {}, {...cameraA, deviceId: ''})
  await nameless.loader.start()
  const spoilt = createTestLoader({a: {answer: []}}, {a: null})
  await spoilt.loader.start()
  expect([nameless.reports, spoilt.reports]).toEqual([
    ['less deviceId', 'less deviceId'],
    ['cache return error a', 'return error a'],
  ])
})
