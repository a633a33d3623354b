/*
 * Checks the two lists that share one storage key: cached promotion pages and popup times. Most
 * cases write through the public objects and read back, which covers merging, matching by ID and
 * separation by user. One case seeds the storage directly, to start from malformed data.
 */
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {benefitPopupTimes, promotionPageCache} from './promotionStorage'

/**
 * Must equal the key that the storage module builds from its build name. Otherwise the seeded data
 * below would be under a key that the module doesn't read.
 */
const STORAGE_KEY = 'AddService_protect-rn_businessUi'
const ONE_MINUTE = 60_000

test('loses no data in concurrent writes', async () => {
  // All four writes change the same stored object, so each must build on the result of the one
  // before. For the repeated ID, the later call wins.
  await Promise.all([
    promotionPageCache.write('spring', 'old data', ONE_MINUTE),
    promotionPageCache.write('summer', 'summer data', ONE_MINUTE),
    benefitPopupTimes.write('user', {popTime: 9}),
    promotionPageCache.write('spring', 'new data', ONE_MINUTE),
  ])
  expect(await promotionPageCache.read('spring')).toMatchObject({data: 'new data', activeRemainTime: ONE_MINUTE})
  expect(await promotionPageCache.read('summer')).toMatchObject({data: 'summer data'})
  expect(await benefitPopupTimes.read('user')).toMatchObject({popInfo: {popTime: 9}})
})

test('finds a promotion only by exactly the ID that it was stored with', async () => {
  await promotionPageCache.write(7, 'data', ONE_MINUTE)
  expect(await promotionPageCache.read(7)).toBeDefined()
  // IDs are compared with `===`, and the number 7 stays a number in storage.
  expect(await promotionPageCache.read('7')).toBeUndefined()
})

test("keeps the fields of a popup that aren't passed", async () => {
  await benefitPopupTimes.write('user', {popIntervalTime: 2, popIntervalTimeUnit: 'day'})
  await benefitPopupTimes.write('user', {popTime: 9})
  expect(await benefitPopupTimes.read('user')).toMatchObject({
    popInfo: {popIntervalTime: 2, popIntervalTimeUnit: 'day', popTime: 9},
  })
})

test('replaces a malformed list, but keeps everything else that is stored', async () => {
  // A list that isn't an array is read as empty, so the write starts a new one, while `offset` is
  // carried over.
  localStorage.setItem(STORAGE_KEY, JSON.stringify({offset: 5, activityStore: 'malformed'}))
  await promotionPageCache.write('spring', 'spring data', ONE_MINUTE)
  expect(JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '')).toMatchObject({
    offset: 5,
    activityStore: [{activitId: 'spring', data: 'spring data'}],
  })
})

test('hides cached promotion prices from the next user', async () => {
  await signIn()
  await promotionPageCache.write('spring', 'spring data', ONE_MINUTE)
  expect(await promotionPageCache.read('spring')).toMatchObject({data: 'spring data'})
  // Each simulated phone has a different user.
  await signIn()
  // The entry is still stored, but its `userId` no longer matches the session's, so reading skips
  // it.
  expect(await promotionPageCache.read('spring')).toBeUndefined()
})
