import {session} from '@app/runtime/session'
import {expect, test, vi} from 'vitest'
import {getConstantUrl} from '../bridge'
import {parsePromotionResources, promotionResource} from '../resources'
import {getH5Host} from '../services/resources'
import {getVideoUrlByLangugae} from './promotionVideo'
import {termsLink} from './termsLink'

vi.mock('../bridge', async original => ({...(await original<object>()), getConstantUrl: vi.fn()}))
vi.mock('../services/resources', async original => ({...(await original<object>()), getH5Host: vi.fn()}))

const buildHostResponse = (url?: string) => JSON.stringify({urls: [null, {key: 'userStorageStrategy', url}]})
const buildServerResponse = (url?: string) => ({urlConfig: {pages: [null, {type: 'userStorageStrategy', url}]}})

test.each<[string, () => Promise<string>, () => Promise<object>, string]>([
  [
    'comes from the host app',
    async () => buildHostResponse('https://a/terms'),
    async () => ({}),
    'https://a/terms?lan=de-DE',
  ],
  [
    'keeps its query string',
    async () => buildHostResponse('https://a/?app=1'),
    async () => ({}),
    'https://a/?app=1&lan=de-DE',
  ],
  [
    'comes from the server if the host app has none',
    async () => buildHostResponse(),
    async () => buildServerResponse('https://b'),
    'https://b?lan=de-DE',
  ],
  [
    'comes from the server if the host app fails',
    () => Promise.reject({code: -1}),
    async () => buildServerResponse('https://b'),
    'https://b?lan=de-DE',
  ],
  [
    'comes from the server if the host app is too old',
    async () => 'null',
    async () => buildServerResponse('https://b'),
    'https://b?lan=de-DE',
  ],
  ['is empty if neither can provide it', async () => '{', () => Promise.reject(new Error('no answer')), ''],
])('the link to the terms %s', async (_case, host, server, link) => {
  Object.assign(session, {lang: 'de-DE'})
  vi.mocked(getConstantUrl).mockImplementation(host)
  vi.mocked(getH5Host).mockImplementation(server)
  expect(await termsLink()).toBe(link)
})

test.each([
  ['zh-HK', 'zh_TW'],
  ['pt_BR', 'pt_BR'],
  ['pt-PT', 'pt'],
  ['in-ID', 'id'],
  ['nb-NO', 'en'],
  ['bn-BD', 'en'],
])('for the app language %s, returns the video in %s', (lang, film) => {
  Object.assign(session, {lang})
  expect(getVideoUrlByLangugae()).toBe(`vas_vip_promotion_video_pro_${film}`)
})

test('finds a resource by the start of its key', () => {
  const resources = parsePromotionResources({top_bg_may: 'a.png', top_color_may: {color: '#FFF'}, top_bg_june: 'b.png'})
  expect(promotionResource(resources, 'top_bg_')).toEqual({protocolKey: 'top_bg_may', url: 'a.png'})
  expect(promotionResource(resources, 'top_color_')?.color).toBe('#FFF')
  expect(promotionResource(parsePromotionResources(null), 'top_')).toBeUndefined()
})
