import {session} from '@app/runtime/session'
import {beforeEach, expect, test, vi} from 'vitest'
import {getConstantUrl} from '../bridge'
import {getH5Host} from '../services/resources'
import {termsLink} from './termsLink'

vi.mock('../bridge', async original => ({...(await original<object>()), getConstantUrl: vi.fn()}))
vi.mock('../services/resources', async original => ({...(await original<object>()), getH5Host: vi.fn()}))

/** Sets the response of the host app, which is a JSON string. */
const setHostLink = (url?: string) =>
  vi.mocked(getConstantUrl).mockResolvedValue(JSON.stringify({urls: [null, {key: 'userStorageStrategy', url}]}))

beforeEach(() => {
  Object.assign(session, {lang: 'de-DE'})
  const pages = [null, {type: 'userStorageStrategy', url: 'https://server/terms'}]
  vi.mocked(getH5Host).mockResolvedValue({urlConfig: {pages}})
})

test('takes the link to the terms from the host app, and adds the language', async () => {
  setHostLink('https://host/terms')
  expect(await termsLink()).toBe('https://host/terms?lan=de-DE')
})

test('keeps the query string of the link', async () => {
  setHostLink('https://host/terms?app=1')
  expect(await termsLink()).toBe('https://host/terms?app=1&lan=de-DE')
})

test.each([
  ['has no link', () => setHostLink(undefined)],
  ['fails', () => vi.mocked(getConstantUrl).mockRejectedValue({code: -1})],
  ['is too old to know any links', () => vi.mocked(getConstantUrl).mockResolvedValue('null')],
])('takes the link from the server if the host app %s', async (_case, setHostResponse) => {
  setHostResponse()
  expect(await termsLink()).toBe('https://server/terms?lan=de-DE')
})

test('returns an empty string if neither the host app nor the server has a link', async () => {
  setHostLink(undefined)
  vi.mocked(getH5Host).mockRejectedValue(new Error('no response'))
  expect(await termsLink()).toBe('')
})
