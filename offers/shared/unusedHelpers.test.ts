import {expect, test, vi} from 'vitest'
import {getDarkLight, RefreshLock, supportGetDarkLight, supportVasModal} from './unusedHelpers'

test('lets up to ten callers wait for the lock, and admits the latest first', async () => {
  const lock = new RefreshLock()
  const told: [number, boolean][] = []
  const callers = Array.from({length: 12}, async (_, who) => void told.push([who, await lock.lock()]))
  await callers[11]
  lock.unlock()
  await callers[10]
  lock.unlock()
  await callers[9]
  expect(told).toEqual([
    [0, true],
    [11, false],
    [10, true],
    [9, true],
  ])
})

test.each([
  ['9.2.3', true, false],
  ['v9.2.2 beta', false, false],
  ['9.3.4', true, true],
  ['', true, true],
])('detects what a host of version %s supports', (version, modal, darkLight) => {
  expect([supportVasModal(version, true), supportGetDarkLight(version, true)]).toEqual([modal, darkLight])
})

test('falls back to light mode if the host is too old or does not respond', async () => {
  const ask = vi.fn(async () => ({darkMode: 'dark'}))
  expect(await getDarkLight(ask, '9.3.3')).toBe('light')
  expect(ask).not.toHaveBeenCalled()
  expect(await getDarkLight(ask, '9.3.4')).toBe('dark')
  expect(await getDarkLight(() => Promise.reject(new Error('silent')), '9.3.4')).toBe('light')
})
