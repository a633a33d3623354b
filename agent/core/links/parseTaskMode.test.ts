import {getToasts, removeToasts} from '@app/ui/toastMessages'
import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, test, vi} from 'vitest'
import {parseTaskMode} from './parseTaskMode'

vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => key}))

beforeEach(() => removeToasts(getToasts().map(({id}) => id)))

const settingsLink = 'rn://device/gotoSetting?deviceId=D1&productId=P1'
const privacyLink = 'h5://qevh5/gotoPrivacyProtocol'

// Host calls
const getInfo = 'device/getDeviceInfo?did=D1&pid=P1'
const getDetail = 'device/getDeviceDetail?deviceId=D1&productId=P1'
/** `enter_from` is the module key of the AI agent. */
const openSettings =
  'common/startModule?moduleKey=P1&moduleName=P1-setting&ext={"enter_from":"ZUZedoz","deviceId":"D1","productId":"P1"}'
const getPrivacyUrl = 'common/getConstantUrl?urlKeys=["privacyPolicy"]'
const openPrivacyPage = 'common/webview?url=https%3A%2F%2Fh%2Fa%3Fb%26c'

// Responses to `getDetail`
const deviceExists = {status: true}
const deviceIsGone = {status: false}

/** Opens a link and returns all host calls. The host answers the given ones and rejects the others. */
async function openLink(link: unknown, hostAnswers: Record<string, unknown> = {}): Promise<string[]> {
  const {calledPaths} = mockHost(hostAnswers)
  await parseTaskMode(link)
  // Error reports ask for the current page.
  return calledPaths.filter(path => !path.startsWith('common/getCurRNPage'))
}

test.each<[string, {link: string; hostAnswers: Record<string, unknown>}]>([
  ['the page of a device', {link: settingsLink, hostAnswers: {[getInfo]: {}, [openSettings]: null}}],
  [
    'a web page whose URL the host knows',
    {
      link: privacyLink,
      hostAnswers: {
        [getPrivacyUrl]: '{"urls":[{"key":"privacyPolicy","url":"https://h/a?b&c"}]}',
        [openPrivacyPage]: null,
      },
    },
  ],
  ['a link of the host, unchanged', {link: 'mv://a/b?c=1#d', hostAnswers: {'mv://a/b?c=1#d': null}}],
])('opens %s', async (_case, {link, hostAnswers}) => {
  expect(await openLink(link, hostAnswers)).toEqual(Object.keys(hostAnswers))
  expect(getToasts()).toEqual([])
})

test('opens the page of a device for which the host only has details', async () => {
  const calls = await openLink(settingsLink, {[getDetail]: deviceExists, [openSettings]: null})
  expect(calls).toEqual([getInfo, getDetail, openSettings])
})

test('shows a toast instead of the page if the device no longer exists', async () => {
  expect(await openLink(settingsLink, {[getDetail]: deviceIsGone})).toEqual([getInfo, getDetail])
  expect(getToasts()).toMatchObject([{text: 'play_device_does_not_exist'}])
})

test.each<[string, {link: unknown; hostAnswers?: Record<string, unknown>}]>([
  ["the host doesn't know the web page", {link: privacyLink, hostAnswers: {[getPrivacyUrl]: '{"urls":[]}'}}],
  ['the host rejects the link', {link: 'a/b'}],
  ['the link is undefined', {link: undefined}],
])('shows a toast if %s', async (_case, {link, hostAnswers}) => {
  await openLink(link, hostAnswers)
  expect(getToasts()).toMatchObject([{text: 'home_details_member_invalid_operation_fail_toast'}])
})
