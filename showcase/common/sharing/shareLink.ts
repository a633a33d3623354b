import type {Id} from '../../core/types'

interface Shared {
  productId: Id
  language?: string | undefined
  countryCode?: string | undefined
}

/** The values go in as they are. */
export const shareLink = (base: string, {productId, language, countryCode}: Shared): string =>
  `${base}?productId=${productId}&language=${language || 'default'}&regionCode=${countryCode || 'CN'}`
