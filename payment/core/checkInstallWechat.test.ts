import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {checkInstallWechat} from './checkInstallWechat'

test.each(['ios', 'android'] as const)('detects whether WeChat is installed on %s', async system => {
  const phone = simulatePhone({system})
  expect(await checkInstallWechat()).toBe(true)
  phone.host({'common/checkThirdAppIsInstall': {odd: 'nothing'}})
  expect(await checkInstallWechat()).toBe(false)
})
