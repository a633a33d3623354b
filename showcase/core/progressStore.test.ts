import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {NativeModules} from 'react-native'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {progressStore} from './progressStore'
import {storage} from './storage'

beforeEach(() => void simulatePhone())

const feedEntry = {videoUrl: 'v', currentTime: 4, isMuted: false, shouldSyncOnBack: true, productInfo: {productId: 7}}

test('a feed takes its first video from the storage, and leaves none for the next feed', async () => {
  await progressStore.saveEntry(feedEntry)
  expect(await progressStore.takeEntry()).toMatchObject({video: {productId: 7, videoUrl: 'v'}, currentTime: 4})
  expect(await progressStore.takeEntry()).toMatchObject({video: {videoUrl: ''}})
})

test('taking an entry that a feed cannot play does not delete it', async () => {
  const unplayableEntry = {...feedEntry, videoUrl: ''}
  await progressStore.saveEntry(unplayableEntry)
  await progressStore.takeEntry()
  expect(await progressStore.takeEntry()).toMatchObject({video: {productId: 7, videoUrl: ''}, currentTime: 4})
})

test('the flag that keeps a product screen from saving its position counts only once', async () => {
  // Stored directly, because the showcase itself never sets this flag.
  await storage.save('item_entered_video_list_from_fullscreen', true)
  expect(await progressStore.takeNoSaveFlag()).toBe(true)
  expect(await progressStore.takeNoSaveFlag()).toBe(false)
})

test('saving positions ends after two seconds, even if the storage never responds', async () => {
  vi.useFakeTimers()
  onTestFinished(async () => {
    // Let the storage give up, so that it doesn't block later tests.
    await vi.runAllTimersAsync()
    vi.useRealTimers()
  })
  NativeModules.MVAsyncStorage = {multiSet() {}}
  const onSaved = vi.fn()
  void progressStore.save({currentTime: 1}).then(onSaved)
  void progressStore.save({currentTime: 2}).then(onSaved)
  await vi.advanceTimersByTimeAsync(2000)
  expect(onSaved).toHaveBeenCalledTimes(2)
})
