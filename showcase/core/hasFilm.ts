import type {ProductItem} from './types'

export const hasFilm = ({showType, videoUrl}: Pick<ProductItem, 'showType' | 'videoUrl'>): boolean =>
  showType !== 'picture' && videoUrl !== ''
