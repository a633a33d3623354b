import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {NativeModules} from 'react-native'
import {beforeAll, expect, test, vi} from 'vitest'
import {progressStore} from './progressStore'
import {storage} from './storage'

beforeAll(() => void simulatePhone())

test("deletes the feed's entry once it has been read, unless it has no video", async () => {
  const entry = {videoUrl: ' v ', currentTime: 4, isMuted: false, shouldSyncOnBack: true, productInfo: {productId: 7}}
  await progressStore.saveEntry(entry)
  expect(await progressStore.takeEntry()).toMatchObject({video: {productId: 7, videoUrl: 'v'}, currentTime: 4})
  expect(await progressStore.takeEntry()).toBeUndefined()
  await progressStore.saveEntry({...entry, videoUrl: ''})
  await progressStore.takeEntry()
  expect(await progressStore.takeEntry()).toMatchObject({video: {videoUrl: ''}})
})

test('a stored flag prevents the next save of the playback position, but no later one', async () => {
  await storage.save('item_entered_video_list_from_fullscreen', true)
  expect([await progressStore.mayKeepProgress(), await progressStore.mayKeepProgress()]).toEqual([false, true])
})

test('saving a position ends without an error even if the storage never responds', async () => {
  vi.useFakeTimers()
  NativeModules.MVAsyncStorage = {multiSet() {}}
  const saves = [1, 2, 3].map(currentTime => progressStore.save({currentTime}))
  const ended = Promise.allSettled(saves)
  await vi.advanceTimersByTimeAsync(2000)
  expect((await ended).map(({status}) => status)).toEqual(['fulfilled', 'fulfilled', 'fulfilled'])
  vi.useRealTimers()
})
