import {getToasts} from '@app/ui/toastMessages'
import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test, vi} from 'vitest'
import {parseTaskMode} from './parseTaskMode'

vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => key}))

const FAILED = 'home_details_member_invalid_operation_fail_toast'
const GONE = 'play_device_does_not_exist'
const settings = 'rn://device/gotoSetting?deviceId=D1&productId=P1'
const openSettings =
  'common/startModule?moduleKey=P1&moduleName=P1-setting&ext={"enter_from":"ZUZedoz","deviceId":"D1","productId":"P1"}'
const info = 'device/getDeviceInfo?did=D1&pid=P1'
const detail = 'device/getDeviceDetail?deviceId=D1&productId=P1'
const pageKeys = 'common/getConstantUrl?urlKeys=["privacyPolicy"]'
const privacy = 'h5://qevh5/gotoPrivacyProtocol'

test.each<[string, unknown, Record<string, unknown>, string[], string[]]>([
  ['opens the page of an existing device', settings, {[info]: {}, [openSettings]: null}, [info, openSettings], []],
  [
    'falls back to the device details if the device info is missing',
    settings,
    {[detail]: {status: true}, [openSettings]: null},
    [info, detail, openSettings],
    [],
  ],
  ['shows a toast if the device no longer exists', settings, {[detail]: {status: false}}, [info, detail], [GONE]],
  [
    'opens a web page whose URL the host knows',
    privacy,
    {
      [pageKeys]: '{"urls":[{"key":"privacyPolicy","url":"https://h/a?b&c"}]}',
      'common/webview?url=https%3A%2F%2Fh%2Fa%3Fb%26c': null,
    },
    [pageKeys, 'common/webview?url=https%3A%2F%2Fh%2Fa%3Fb%26c'],
    [],
  ],
  ["shows a toast if the host doesn't know the web page", privacy, {[pageKeys]: '{"urls":[]}'}, [pageKeys], [FAILED]],
  ['passes other links to the host unchanged', 'mv://a/b?c=1#d', {'mv://a/b?c=1#d': null}, ['mv://a/b?c=1#d'], []],
  ['shows a toast if the host rejects the link', 'a/b', {}, ['a/b'], [FAILED]],
  ['shows a toast if the link is undefined', undefined, {}, [], [FAILED]],
])('%s', async (_case, link, answers, expected, toasts) => {
  const {calledPaths} = mockHost(answers)
  const before = getToasts().length
  await parseTaskMode(link)
  expect(calledPaths.filter(path => !path.startsWith('common/getCurRNPage'))).toEqual(expected)
  expect(
    getToasts()
      .slice(before)
      .map(({text}) => text),
  ).toEqual(toasts)
})
