import type {Id} from '@app/runtime/parse/isSameId'

export type {Id}

/** Size in pixels. Anything but a positive number from the server becomes undefined. */
export interface Sized {
  width?: number
  height?: number
}

/** A product's likes, and whether it can be shared and liked. Flags and switches are 1 when on. */
export interface Likes {
  shareSwitch?: number
  enjoySwitch?: number
  /** Number of users who like the product. */
  enjoyNum?: number
  /** Whether the user likes the product. */
  enjoyFlag?: number
}

/** Product in a list. Strings are trimmed, and empty if missing. */
export interface ProductItem extends Sized {
  /** ID as sent by the server, a number or a string. If it is empty, a tap on the product does nothing. */
  id: Id
  showType: string
  videoUrl: string
  image: string
  mainTitle: string
  subTitle: string
  /** Screen that the home screen opens for the product: 1 for the product screen, anything else for the feed. */
  detailSwitch: number
}

/** Banner in the carousel. `id` is that of its product, but `mainTitle` and `subTitle` are the banner's own. */
export interface ProductBanner extends ProductItem {
  productId: Id
  buttonText: string
  buttonColor: string
  productMainTitle: string
  productSubTitle: string
}

export interface ProductCategory {
  id: Id
  tabName: string
}

export interface DetailBlock {
  type: string
  mainTitle: string
  subTitle: string
  content: string
  pic: string
  style: string
}

export interface ProductDetail extends Sized, Likes {
  id?: Id
  productId?: Id
  videoUrl: string
  videoCoverImage: string
  videoMainTitle: string
  videoSubTitle: string
  /** Only `false` hides the recommendations; 0 does not. */
  recommendSwitch?: unknown
  /** Invalid entries are null instead of left out, because the layout depends on an entry's index. */
  detailList: (DetailBlock | null)[]
}

/** Video in the feed. */
export interface ProductVideo extends Likes {
  productId?: Id
  videoUrl: string
  videoMainTitle: string
  videoSubTitle: string
}

/** Playback state of a product's video, stored so that the next screen can continue it. */
export interface VideoProgress {
  productId?: Id
  /** Playback position in seconds. */
  currentTime?: number
  isMuted?: boolean
  /** Whether a product screen seeks to `currentTime` and continues to play. */
  shouldSync?: boolean
  /** Whether a product screen rewinds the video and shows its cover. */
  shouldReset?: boolean
  /** Whether the home screen rewinds the video and shows its cover. */
  showCover?: boolean
  enjoyFlag?: number
  enjoyNum?: number
}

/** First video of a feed that is about to open. */
export interface VideoListEntry {
  /** ID of the product. */
  goodsId?: string
  videoUrl: string
  /** Start position in seconds. */
  currentTime: number
  duration?: number
  isMuted: boolean
  /** Whether the screen that opened the feed continues the video when the user comes back. */
  shouldSyncOnBack: boolean
  productInfo: Partial<Omit<ProductVideo, 'videoUrl'>>
}

export interface ItemScreenParams {
  /** ID of the product. */
  goodsId: string
  /** Whether the screen below continues the video when the user comes back. */
  shouldSyncOnBack?: boolean
}
