import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {reportError} from '@app/runtime/errors/reportError'
import {withTimeout} from '@app/runtime/utils/timing'
import {parseVideo} from './parseCatalog'
import {storage} from './storage'
import type {ProductVideo, VideoListEntry, VideoProgress} from './types'

const VIDEO_PROGRESS_KEY = 'video_progress'
const VIDEO_LIST_ENTRY_KEY = 'video_list_entry'
const ITEM_ENTERED_VIDEO_LIST_FROM_FULLSCREEN_KEY = 'item_entered_video_list_from_fullscreen'

/** The first video of a feed, and how to start it. */
export interface FeedStart extends Pick<VideoListEntry, 'currentTime' | 'isMuted' | 'shouldSyncOnBack'> {
  video: ProductVideo
}

async function loadRecord<T extends object>(key: string): Promise<T | null> {
  try {
    const record = await storage.get(key)
    return typeof record === 'object' ? (record as T | null) : null
  } catch (failure) {
    reportError(failure)
    return null
  }
}
const clearRecord = (key: string) => storage.delete(key).catch(reportError)

/**
 * Timeout in milliseconds for saving a playback position. It lets the user leave a screen even if the host doesn't
 * respond.
 */
const SAVE_TIMEOUT_MS = 2000

/**
 * Stored records through which one screen continues the video of another, shared by all containers. Await a save before
 * opening or closing a container, or the next screen may miss the record.
 */
export const progressStore = {
  read: () => loadRecord<VideoProgress>(VIDEO_PROGRESS_KEY),
  async save(record: VideoProgress): Promise<void> {
    const saving = storage.save(VIDEO_PROGRESS_KEY, record)
    await withTimeout(SAVE_TIMEOUT_MS, saving, 'Saving the video progress').catch(reportError)
  },
  forget: (): Promise<void> => clearRecord(VIDEO_PROGRESS_KEY),

  saveEntry: (entry: VideoListEntry | BridgeParams): Promise<void> => storage.save(VIDEO_LIST_ENTRY_KEY, entry),
  /** Reads the entry that the feed starts with, and deletes it if it has a video. Without an entry, the video is empty. */
  async takeEntry(): Promise<FeedStart> {
    const entry = await loadRecord<Partial<VideoListEntry>>(VIDEO_LIST_ENTRY_KEY)
    const {videoUrl, productInfo, currentTime, isMuted, shouldSyncOnBack} = entry ?? {}
    const video = parseVideo({...productInfo, videoUrl})
    if (video.videoUrl) void clearRecord(VIDEO_LIST_ENTRY_KEY)
    return {
      video,
      currentTime: Math.max(0, Number(currentTime) || 0),
      isMuted: Boolean(isMuted),
      shouldSyncOnBack: shouldSyncOnBack === true,
    }
  },

  /**
   * Reads a flag that keeps a product screen from saving its playback position the next time the user leaves it, and
   * clears it. The showcase itself never sets this flag.
   */
  async takeNoSaveFlag(): Promise<boolean> {
    const key = ITEM_ENTERED_VIDEO_LIST_FROM_FULLSCREEN_KEY
    const isSet = (await storage.get(key).catch(reportError)) === true
    if (isSet) storage.save(key, false).catch(reportError)
    return isSet
  },
}
