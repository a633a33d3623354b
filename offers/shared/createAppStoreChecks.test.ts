import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {createAppStoreChecks} from './createAppStoreChecks'

test('an App Store that never responds delays one page, and the next page repeats the checks', async () => {
  vi.useFakeTimers()
  const phone = simulatePhone()
  const checks = createAppStoreChecks(false)
  phone.host({'pay/supportApplePay': 'silent'})
  for (const _view of ['banner', 'list']) checks.start()
  const fields = checks.withAppleFlags({deviceId: 'd1'})
  await vi.advanceTimersByTimeAsync(5000)
  expect(await fields).toMatchObject({deviceId: 'd1', appleFlag: false, isNewAppleId: true})
  expect(phone.entries('call').filter(({path}) => path === 'pay/supportApplePay')).toHaveLength(1)
  phone.host()
  checks.start()
  expect(await checks.withAppleFlags({})).toMatchObject({appleFlag: true})
  // A request starts the checks itself if no page has done so.
  expect(await createAppStoreChecks(false).withAppleFlags({})).toMatchObject({appleFlag: true})
  vi.useRealTimers()
})
