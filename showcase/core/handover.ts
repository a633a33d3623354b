import type {Id, Likes, ProductItem, ProductVideo, VideoListEntry, VideoProgress} from './types'

/**
 * Creates the record that the home screen hands over to a product screen. Returns undefined if there is nothing to hand
 * over; the old record is deleted then.
 */
export function progressForPage(hasFilm: boolean, position: number, isMuted?: boolean): VideoProgress | undefined {
  if (!hasFilm || (position <= 0 && isMuted === undefined)) return undefined
  return {...(position > 0 && {currentTime: position, shouldSync: true}), ...(isMuted !== undefined && {isMuted})}
}

/** Creates the record that a product screen hands back, while its video plays and when the user leaves. */
export const progressOfPage = (
  productId: Id,
  player: {reached: number; muted: boolean; shown: boolean},
): VideoProgress => ({
  productId,
  currentTime: player.reached,
  isMuted: player.muted,
  ...(!player.shown && {showCover: true}),
})

/**
 * Creates the record that the feed hands back to the screen that opened it. It is about the first video, with its
 * current likes.
 */
export const progressOfFeed = (
  {productId, enjoyFlag, enjoyNum}: ProductVideo,
  leftFirst: boolean,
  currentTime: number,
  isMuted: boolean,
): VideoProgress =>
  leftFirst
    ? {productId, showCover: true, isMuted: true, shouldSync: false, shouldReset: true, enjoyFlag, enjoyNum}
    : {productId, currentTime, isMuted, shouldSync: true, enjoyFlag, enjoyNum}

export interface PageOrders {
  isMuted?: boolean
  /** Position to seek to, or 'cover' to rewind and show the cover. */
  film?: {goTo: number} | 'cover'
  /** Whether the record has been used and can be deleted. */
  used: boolean
}

/** Returns what a product screen has to do with the stored record, whichever product it names. */
export function readOnPage(record: VideoProgress | null): PageOrders {
  const {enjoyFlag, enjoyNum, isMuted, shouldSync, shouldReset, currentTime} = record ?? {}
  if (shouldSync && currentTime !== undefined) return {isMuted, film: {goTo: currentTime}, used: true}
  if (shouldReset) return {isMuted, film: 'cover', used: true}
  return {isMuted, used: [enjoyFlag, enjoyNum, isMuted].some(field => field !== undefined)}
}

/** Returns the record if it is of use to the home screen: it must name a product and say where its video stopped. */
export const readOnHome = (record: VideoProgress | null): (VideoProgress & {productId: Id}) | undefined =>
  record?.productId !== undefined && (record.currentTime !== undefined || record.showCover)
    ? {...record, productId: record.productId}
    : undefined

/** Creates the entry for a feed that is about to open, with its first video. */
export const feedEntry = (
  {videoUrl, ...productInfo}: ProductVideo,
  start: Omit<VideoListEntry, 'videoUrl' | 'productInfo'>,
): VideoListEntry => ({...start, videoUrl, productInfo})

/** Converts a product to a video of the feed. */
export const filmOf = ({id, videoUrl, mainTitle, subTitle}: ProductItem, likes: Likes): ProductVideo => ({
  productId: id,
  videoUrl,
  videoMainTitle: mainTitle,
  videoSubTitle: subTitle,
  ...likes,
})
