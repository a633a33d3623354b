import {afterEach, expect, test, vi} from 'vitest'
import {checkInstallWechat} from './checkInstallWechat'
import {payBridge} from './payBridge'

afterEach(() => void vi.restoreAllMocks())

test.each([
  ['Android finds WeChat', true, true],
  ['Android finds no WeChat', false, false],
  ['iOS finds WeChat', {result: 'true'}, true],
  ['iOS finds no WeChat', {result: 'false'}, false],
  ['the host gives no answer', null, false],
])('detects whether WeChat is installed if %s', async (_case, answer, isInstalled) => {
  vi.spyOn(payBridge, 'checkThirdAppIsInstall').mockResolvedValue(answer)
  expect(await checkInstallWechat()).toBe(isInstalled)
})
