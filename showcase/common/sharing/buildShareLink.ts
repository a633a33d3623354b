import type {Id} from '../../core/types'

interface ShareLinkParams {
  productId: Id
  language?: string | undefined
  countryCode?: string | undefined
}

/** Builds the link to a product's web page. The values aren't URL-encoded. */
export const buildShareLink = (base: string, {productId, language, countryCode}: ShareLinkParams): string =>
  `${base}?productId=${productId}&language=${language || 'default'}&regionCode=${countryCode || 'CN'}`
