import {reportError} from '@app/runtime/errors/reportError'
import {within} from '@app/runtime/utils/timing'
import {toVideo} from './readCatalogue'
import {storage} from './storage'
import type {ProductVideo, VideoListEntry, VideoProgress} from './types'

const VIDEO_PROGRESS_KEY = 'video_progress'
const VIDEO_LIST_ENTRY_KEY = 'video_list_entry'
const ITEM_ENTERED_VIDEO_LIST_FROM_FULLSCREEN_KEY = 'item_entered_video_list_from_fullscreen'

/** The first video of a feed, and how to start it. */
export interface FeedStart extends Pick<VideoListEntry, 'currentTime' | 'isMuted' | 'shouldSyncOnBack'> {
  film: ProductVideo
}

async function read<T extends object>(key: string): Promise<T | null> {
  try {
    const record = await storage.get(key)
    return typeof record === 'object' ? (record as T | null) : null
  } catch (failure) {
    reportError(failure)
    return null
  }
}
const forget = (key: string) => storage.delete(key).catch(reportError)

/**
 * Timeout in milliseconds. A playback position isn't worth a longer wait, and if the host doesn't respond, each save
 * also waits for the one before.
 */
const PATIENCE = 2000

/**
 * Stored records with which screens hand over a video, shared by all containers of the plug-in. Wait for a save to end
 * before opening or closing a container, or the next screen may miss the record.
 */
export const progressStore = {
  read: () => read<VideoProgress>(VIDEO_PROGRESS_KEY),
  save: (record: VideoProgress): Promise<void> =>
    within(PATIENCE, storage.save(VIDEO_PROGRESS_KEY, record), 'the storage').catch(reportError),
  forget: (): Promise<void> => forget(VIDEO_PROGRESS_KEY),

  saveEntry: (entry: VideoListEntry): Promise<void> => storage.save(VIDEO_LIST_ENTRY_KEY, entry),
  /** Reads the entry that the feed starts with, and deletes it if it has a video. */
  async takeEntry(): Promise<FeedStart | undefined> {
    const entry = await read<VideoListEntry>(VIDEO_LIST_ENTRY_KEY)
    if (!entry) return undefined
    const {videoUrl, productInfo, currentTime, isMuted, shouldSyncOnBack} = entry
    const film = toVideo({...productInfo, videoUrl})
    if (film.videoUrl) void forget(VIDEO_LIST_ENTRY_KEY)
    return {
      film,
      currentTime: Math.max(0, Number(currentTime) || 0),
      isMuted: Boolean(isMuted),
      shouldSyncOnBack: shouldSyncOnBack === true,
    }
  },

  /** Whether a product screen may save its playback position when the user leaves. A stored flag prevents this once. */
  async mayKeepProgress(): Promise<boolean> {
    const key = ITEM_ENTERED_VIDEO_LIST_FROM_FULLSCREEN_KEY
    const isBarred = await storage.get(key).catch(reportError)
    if (isBarred !== true) return true
    storage.save(key, false).catch(reportError)
    return false
  },
}
