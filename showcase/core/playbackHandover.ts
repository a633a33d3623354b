import type {Id, Likes, ProductItem, ProductVideo, VideoListEntry, VideoProgress} from './types'

// Screens continue each other's videos through two records in `progressStore`:
// - `VideoListEntry` says with which video a feed starts. The screen that opens the feed saves it.
// - `VideoProgress` says where a video was left. The home screen saves it for the product screen that it opens. Product
//   screens and feeds save it for the screen below.
//
// Each screen that leaves a video sets other fields of `VideoProgress`, and the next screen goes by them:
//
// | left by                   | fields                      | a product screen     | the home screen               |
// | ------------------------- | --------------------------- | -------------------- | ----------------------------- |
// | a card of the home screen | `currentTime`, `shouldSync` | continues the video  | ignores it: no `productId`    |
// | a product screen          | `currentTime`, `showCover`  | takes only the sound | continues, or shows the cover |
// | a feed on its first video | `currentTime`, `shouldSync` | continues the video  | continues the video           |
// | a feed that has left it   | `shouldReset`, `showCover`  | shows the cover      | shows the cover               |

/** Playback state of a product's video on the home screen. Products with only an image have none. */
export interface CardPlayback {
  /** Playback position in seconds. */
  position: number
  isMuted: boolean
}

/** Creates the record with which a product screen continues the video of a card on the home screen. */
export const buildCardProgress = ({position, isMuted}: CardPlayback): VideoProgress =>
  position > 0 ? {currentTime: position, shouldSync: true, isMuted} : {isMuted}

/** Creates the record with which the screen below continues the video of a product screen. */
export const buildPageProgress = (
  productId: Id,
  player: {reached: number; muted: boolean; shown: boolean},
): VideoProgress => ({
  productId,
  currentTime: player.reached,
  isMuted: player.muted,
  showCover: player.shown ? undefined : true,
})

interface FeedPlayback {
  /** Whether the user has been to another video, even if they are back on the first. */
  hasLeftFirstVideo: boolean
  /** Position of the first video, in seconds. */
  currentTime: number
  isMuted: boolean
}

/**
 * Creates the record with which the screen that opened the feed continues the first video. If the user has been to
 * another video, that screen rewinds the first one, mutes it and shows its cover instead.
 */
export function buildFeedProgress(
  {productId, enjoyFlag, enjoyNum}: ProductVideo,
  {hasLeftFirstVideo, currentTime, isMuted}: FeedPlayback,
): VideoProgress {
  if (hasLeftFirstVideo)
    return {productId, showCover: true, isMuted: true, shouldSync: false, shouldReset: true, enjoyFlag, enjoyNum}
  return {productId, currentTime, isMuted, shouldSync: true, enjoyFlag, enjoyNum}
}

/** What a player does with the playback state that another screen has left. */
export interface PlaybackInstructions {
  isMuted?: boolean
  /** Position to seek to in seconds, or 'cover' to rewind and show the cover. */
  start?: number | 'cover'
}

/**
 * Returns what a product screen does with the stored record, or undefined if the record has nothing for it. Ignores the
 * record's `productId`, which the home screen doesn't set.
 */
export function getInstructionsForProduct(record: VideoProgress | null): PlaybackInstructions | undefined {
  const {enjoyFlag, enjoyNum, isMuted, shouldSync, shouldReset, currentTime} = record ?? {}
  if (shouldSync && currentTime !== undefined) return {isMuted, start: currentTime}
  if (shouldReset) return {isMuted, start: 'cover'}
  // A record with only likes changes nothing, but counts as used, so that it is deleted.
  const hasLikes = enjoyFlag !== undefined || enjoyNum !== undefined
  return hasLikes || isMuted !== undefined ? {isMuted} : undefined
}

export interface CardInstructions extends PlaybackInstructions {
  productId: Id
}

/**
 * Returns what the home screen does with the stored record, or undefined if the record doesn't say where a product's
 * video has stopped.
 */
export function getInstructionsForCard(record: VideoProgress | null): CardInstructions | undefined {
  const {productId, isMuted, showCover, currentTime} = record ?? {}
  const start = showCover ? 'cover' : currentTime
  if (productId === undefined || start === undefined) return undefined
  return {productId, isMuted, start}
}

/** Creates the entry with which a feed opens: its first video and how to start it. */
export const buildFeedEntry = (
  {videoUrl, ...productInfo}: ProductVideo,
  start: Omit<VideoListEntry, 'videoUrl' | 'productInfo'>,
): VideoListEntry => ({...start, videoUrl, productInfo})

/** Converts a product to a video for the feed. */
export const toFeedVideo = ({id, videoUrl, mainTitle, subTitle}: ProductItem, likes: Likes): ProductVideo => ({
  productId: id,
  videoUrl,
  videoMainTitle: mainTitle,
  videoSubTitle: subTitle,
  ...likes,
})
