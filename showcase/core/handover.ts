import type {Id, Likes, ProductItem, ProductVideo, VideoListEntry, VideoProgress} from './types'

/** Of home, before it opens a product page. Nothing to hand over: the old record goes. */
export function progressForPage(hasFilm: boolean, position: number, isMuted?: boolean): VideoProgress | undefined {
  if (!hasFilm || (position <= 0 && isMuted === undefined)) return undefined
  return {...(position > 0 && {currentTime: position, shouldSync: true}), ...(isMuted !== undefined && {isMuted})}
}

/** Of a product page, while its film plays and when it is left. */
export const progressOfPage = (
  productId: Id,
  player: {reached: number; muted: boolean; shown: boolean},
): VideoProgress => ({
  productId,
  currentTime: player.reached,
  isMuted: player.muted,
  ...(!player.shown && {showCover: true}),
})

/** Of the feed, for the screen that opened it; the film is the first one, with its likes as they are now. */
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
  /** Where its film goes. */
  film?: {goTo: number} | 'cover'
  /** The record has served and goes. */
  used: boolean
}

/** What a product page does with the record that it finds, whatever product that names. */
export function readOnPage(record: VideoProgress | null): PageOrders {
  const {enjoyFlag, enjoyNum, isMuted, shouldSync, shouldReset, currentTime} = record ?? {}
  if (shouldSync && currentTime !== undefined) return {isMuted, film: {goTo: currentTime}, used: true}
  if (shouldReset) return {isMuted, film: 'cover', used: true}
  return {isMuted, used: [enjoyFlag, enjoyNum, isMuted].some(field => field !== undefined)}
}

/** Home takes a record only when it names a product and says where its film stands. */
export const readOnHome = (record: VideoProgress | null): (VideoProgress & {productId: Id}) | undefined =>
  record?.productId !== undefined && (record.currentTime !== undefined || record.showCover)
    ? {...record, productId: record.productId}
    : undefined

/** The first film of a feed that is about to open. */
export const feedEntry = (
  {videoUrl, ...productInfo}: ProductVideo,
  start: Omit<VideoListEntry, 'videoUrl' | 'productInfo'>,
): VideoListEntry => ({...start, videoUrl, productInfo})

/** A product's film as the feed shows it. */
export const filmOf = ({id, videoUrl, mainTitle, subTitle}: ProductItem, likes: Likes): ProductVideo => ({
  productId: id,
  videoUrl,
  videoMainTitle: mainTitle,
  videoSubTitle: subTitle,
  ...likes,
})
