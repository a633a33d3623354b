import type {Brand} from '../../createBrandedTables'
import type {Tables} from '../../createTables'
import {mapValues} from '../../mapValues'

/** Returns the texts that OEM editions word differently, with the brand's names filled in. */
export type BrandTexts = (brand: Brand) => {cloud_service_terms: string} & Record<string, string>

const languages: Record<string, () => Promise<{default: BrandTexts}>> = {
  ar: () => import('./ar'),
  bg: () => import('./bg'),
  cs: () => import('./cs'),
  da: () => import('./da'),
  de: () => import('./de'),
  en: () => import('./en'),
  es: () => import('./es'),
  et: () => import('./et'),
  fi: () => import('./fi'),
  fr: () => import('./fr'),
  he: () => import('./he'),
  hu: () => import('./hu'),
  id: () => import('./id'),
  it: () => import('./it'),
  ja: () => import('./ja'),
  ko: () => import('./ko'),
  lt: () => import('./lt'),
  lv: () => import('./lv'),
  nl: () => import('./nl'),
  pl: () => import('./pl'),
  pt: () => import('./pt'),
  pt_BR: () => import('./pt'),
  ro: () => import('./ro'),
  ru: () => import('./ru'),
  sk: () => import('./sk'),
  sr: () => import('./sr'),
  sv: () => import('./sv'),
  th: () => import('./th'),
  tr: () => import('./tr'),
  uk: () => import('./uk'),
  vi: () => import('./vi'),
  zh_CN: () => import('./zh_CN'),
  zh_TW: () => import('./zh_TW'),
  in: () => import('./id'),
}

/** Returns the texts of one brand by locale. All three namespaces contain the name of its terms. */
export const createBrandTables = (brand: Brand): Tables =>
  mapValues(languages, load => async () => {
    const {default: getTexts} = await load()
    const texts = getTexts(brand)
    const terms = {cloud_service_terms: texts.cloud_service_terms}
    return {vasGoods: texts, businessUi: terms, translation: terms}
  })
