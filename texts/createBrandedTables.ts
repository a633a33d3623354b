import type {Tables} from './createTables'
import {mapValues} from './mapValues'

/** Names that an OEM edition uses for the service and the brand. */
export interface Brand {
  serviceName: string
  brandName: string
}

/**
 * Replaces our names in the texts with those of an OEM edition. If a text contains "virove dero" more than once, the
 * first one is the service and the others are the brand.
 */
export const createBrandedTables = (tables: Tables, brand: Brand): Tables =>
  mapValues(tables, load => async () => {
    const textsByNamespace = await load()
    return mapValues(textsByNamespace, texts => mapValues(texts, text => replaceBrandNames(text, brand)))
  })

function replaceBrandNames(text: string, {serviceName, brandName}: Brand): string {
  const brandedText = text.replaceAll('Marvane', brandName)
  const firstIndex = brandedText.search(/virove dero/i)
  return brandedText.replace(/virove dero/gi, (_name, index) =>
    index === firstIndex && serviceName ? serviceName : brandName,
  )
}
