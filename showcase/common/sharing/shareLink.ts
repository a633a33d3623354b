import type {Id} from '../../core/types'

interface Shared {
  productId: Id
  language?: string | undefined
  countryCode?: string | undefined
}

/** Builds the link to a product's web page. The values aren't URL-encoded. */
export const shareLink = (base: string, {productId, language, countryCode}: Shared): string =>
  `${base}?productId=${productId}&language=${language || 'default'}&regionCode=${countryCode || 'CN'}`
