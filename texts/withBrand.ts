import type {Tables} from './tablesOf'

/** How an edition of another maker calls the service and itself. */
export interface Brand {
  serviceName: string
  brandName: string
}

const rename = (text: string, {serviceName, brandName}: Brand): string => {
  let named = 0
  return text
    .replaceAll('Marvane', brandName)
    .replace(/virove dero/gi, () => (named++ ? brandName : serviceName || brandName))
}

/**
 * Texts in the names of another maker. Service and maker are called the same here: what names both, such as "virove dero
 * works with virove dero products only", begins with the service in every language.
 */
export const withBrand = (tables: Tables, brand: Brand): Tables =>
  Object.fromEntries(
    Object.entries(tables).map(([locale, read]) => [
      locale,
      async () =>
        Object.fromEntries(
          Object.entries(await read()).map(([namespace, texts]) => [
            namespace,
            Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, rename(text, brand)])),
          ]),
        ),
    ]),
  )
