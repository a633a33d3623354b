import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {createAppleFlags} from './appleFlags'

test('an App Store that never responds delays one page, and the next page repeats the checks', async () => {
  vi.useFakeTimers()
  const phone = simulatePhone()
  const flags = createAppleFlags(false)
  phone.host({'pay/supportApplePay': 'silent'})
  for (const _view of ['banner', 'list']) flags.begin()
  const fields = flags.withAppleFlags({deviceId: 'd1'})
  await vi.advanceTimersByTimeAsync(5000)
  expect(await fields).toMatchObject({deviceId: 'd1', appleFlag: false, isNewAppleId: true})
  expect(phone.entries('call').filter(({path}) => path === 'pay/supportApplePay')).toHaveLength(1)
  phone.host()
  flags.begin()
  expect(await flags.withAppleFlags({})).toMatchObject({appleFlag: true})
  // A request starts the checks itself if no page has done so.
  expect(await createAppleFlags(false).withAppleFlags({})).toMatchObject({appleFlag: true})
  vi.useRealTimers()
})
