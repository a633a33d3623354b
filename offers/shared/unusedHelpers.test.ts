import {expect, test, vi} from 'vitest'
import {getDarkLight, RefreshLock, supportGetDarkLight, supportVasModal} from './unusedHelpers'

test('hands the lock to the latest waiting caller first', async () => {
  const lock = new RefreshLock()
  await lock.lock()
  const admitted: string[] = []
  void lock.lock().then(() => admitted.push('first'))
  void lock.lock().then(() => admitted.push('second'))

  lock.unlock()
  await vi.waitFor(() => expect(admitted).toEqual(['second']))
  lock.unlock()
  await vi.waitFor(() => expect(admitted).toEqual(['second', 'first']))
})

test('refuses the lock only if ten callers are already waiting', async () => {
  const lock = new RefreshLock()
  await lock.lock()
  const onResult = vi.fn()
  for (let caller = 1; caller <= 11; caller++) void lock.lock().then(onResult)
  await vi.waitFor(() => expect(onResult).toHaveBeenCalledExactlyOnceWith(false))
})

test.each([
  ['9.2.3', {canShowOffer: true, canReportColorMode: false}],
  ['v9.2.2 beta', {canShowOffer: false, canReportColorMode: false}],
  ['9.3.4', {canShowOffer: true, canReportColorMode: true}],
])('detects what a host of version %s supports', (version, {canShowOffer, canReportColorMode}) => {
  expect(supportVasModal(version)).toBe(canShowOffer)
  expect(supportGetDarkLight(version)).toBe(canReportColorMode)
})

test('uses the fallback for a host without a version', () => {
  expect(supportVasModal('', true)).toBe(true)
  expect(supportGetDarkLight('', true)).toBe(true)
})

const fetchDarkMode = async () => ({darkMode: 'dark'})

test("returns the host's color mode", async () => {
  expect(await getDarkLight(fetchDarkMode, '9.3.4')).toBe('dark')
})

test('returns light mode for an old host, without asking it', async () => {
  const fetchInfo = vi.fn(fetchDarkMode)
  expect(await getDarkLight(fetchInfo, '9.3.3')).toBe('light')
  expect(fetchInfo).not.toHaveBeenCalled()
})

test('returns light mode if the host does not respond', async () => {
  expect(await getDarkLight(() => Promise.reject(new Error('no response')), '9.3.4')).toBe('light')
})
