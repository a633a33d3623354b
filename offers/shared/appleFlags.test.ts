import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {createAppleFlags} from './appleFlags'

test('a silent App Store holds up one page, and the next one asks again', async () => {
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
  // A request that no page has announced asks by itself.
  expect(await createAppleFlags(false).withAppleFlags({})).toMatchObject({appleFlag: true})
  vi.useRealTimers()
})
