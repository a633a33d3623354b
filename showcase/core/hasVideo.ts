import type {ProductItem} from './types'

export const hasVideo = ({showType, videoUrl}: Pick<ProductItem, 'showType' | 'videoUrl'>): boolean =>
  showType !== 'picture' && videoUrl !== ''
