import {getToasts, removeToasts} from '@app/ui/toastMessages'
import {beforeEach, expect, test, vi} from 'vitest'
import {openUrl} from './openUrl'

const postNative = vi.fn<(path: string) => Promise<unknown>>()
const openWebContainer = vi.fn<(page: {url: string}) => Promise<unknown>>()
const openLink = (link: unknown) => openUrl(link, {enter_from: 'x'}, {postNative, openWebContainer})

beforeEach(() => {
  postNative.mockReset().mockResolvedValue(undefined)
  openWebContainer.mockReset().mockResolvedValue(undefined)
  removeToasts(getToasts().map(({id}) => id))
})

test('opens a web page', () => {
  openLink('https://a.test/p')
  expect(openWebContainer.mock.calls).toEqual([[{url: 'https://a.test/p?enter_from=x'}]])
  expect(postNative).not.toHaveBeenCalled()
})

test('opens a page of the host app', () => {
  openLink('common/startModule?mk=a')
  // The additional parameters follow, as `resolveServiceLink.test.ts` checks.
  expect(postNative.mock.calls).toEqual([[expect.stringMatching(/^common\/startModule\?mk=a&/)]])
  expect(openWebContainer).not.toHaveBeenCalled()
})

test.each(['  ', undefined, 7])('ignores the invalid link %j', link => {
  openLink(link)
  expect(postNative).not.toHaveBeenCalled()
  expect(openWebContainer).not.toHaveBeenCalled()
})

test("shows a message if the page can't be opened, unless the user has canceled", async () => {
  const CANCELED = -995
  postNative.mockRejectedValueOnce({success: false, code: CANCELED})
  openLink('common/startModule?mk=canceled')
  postNative.mockRejectedValueOnce({success: false, msg: 'unknown'})
  openLink('common/startModule?mk=missing')
  await vi.waitFor(() => expect(getToasts()).not.toEqual([]))
  expect(getToasts()).toHaveLength(1)
})
