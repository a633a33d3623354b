import type {Tables} from './createTables'

/** Names that an OEM edition uses for the service and the brand. */
export interface Brand {
  serviceName: string
  brandName: string
}

const replaceBrandNames = (text: string, {serviceName, brandName}: Brand): string => {
  let matchCount = 0
  return text
    .replaceAll('Marvane', brandName)
    .replace(/virove dero/gi, () => (matchCount++ ? brandName : serviceName || brandName))
}

/**
 * Replaces our names in the texts with those of an OEM edition. If a text contains "virove dero" more than once, the
 * first one is the service and the others are the brand.
 */
export const createBrandedTables = (tables: Tables, brand: Brand): Tables =>
  Object.fromEntries(
    Object.entries(tables).map(([locale, read]) => [
      locale,
      async () =>
        Object.fromEntries(
          Object.entries(await read()).map(([namespace, texts]) => [
            namespace,
            Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, replaceBrandNames(text, brand)])),
          ]),
        ),
    ]),
  )
