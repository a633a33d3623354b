import type {Id} from '@app/runtime/read/sameId'

export type {Id}

/** Pixels. Only positive numbers count; a text does not. */
export interface Sized {
  width?: number
  height?: number
}

/** 1 stands for yes. */
export interface Likes {
  shareSwitch?: number
  enjoySwitch?: number
  /** How many like the product. */
  enjoyNum?: number
  /** The user is one of them. */
  enjoyFlag?: number
}

/** A product of a list. Texts are trimmed, and empty when absent. */
export interface ProductItem extends Sized {
  /** As the server gave it, since it goes back unchanged. Empty when absent: such a product opens nothing. */
  id: Id
  showType: string
  videoUrl: string
  image: string
  mainTitle: string
  subTitle: string
  /** 1 opens the product page, all else the feed. */
  detailSwitch: number
}

/** A slide of the carousel, with the id of its product. Its titles are the slide's own. */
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
  /** A broken entry keeps its place: a card's index counts all entries. */
  detailList: (DetailBlock | null)[]
}

/** A film of the feed. */
export interface ProductVideo extends Likes {
  productId?: Id
  videoUrl: string
  videoMainTitle: string
  videoSubTitle: string
}

/** Where a product's film stands when the user leaves a screen, for the screen that comes next. */
export interface VideoProgress {
  productId?: Id
  /** Seconds. */
  currentTime?: number
  isMuted?: boolean
  /** Go to `currentTime` and play on. */
  shouldSync?: boolean
  /** Back to the cover. */
  shouldReset?: boolean
  showCover?: boolean
  enjoyFlag?: number
  enjoyNum?: number
}

/** The first film of a feed that is about to open. */
export interface VideoListEntry {
  goodsId?: string
  videoUrl: string
  /** Seconds. */
  currentTime: number
  duration?: number
  isMuted: boolean
  /** The opener takes the film back when the feed is left. */
  shouldSyncOnBack: boolean
  productInfo: Partial<Omit<ProductVideo, 'videoUrl'>>
}

export interface ItemScreenParams {
  goodsId: string
  shouldSyncOnBack?: boolean
}
