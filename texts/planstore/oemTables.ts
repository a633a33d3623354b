import {joinTables, type Tables, tablesOf} from '../tablesOf'
import {type Brand, brandTables} from './brand/brandTables'
import {languages} from './oem/languages'
import {planStoreTables} from './tables'

type Texts = Record<string, string>

/** The makers' names, which every language writes the same. */
const SERVICE = /virove dero/gi
const MAKER = /Orvel|Marvane/g

/** The last name in these is that of products or of the app, not of the service, unless the maker is named beside it. */
const endWithMaker = ['service.support.devices', 'starter.versionTip.text']

function renamed(text: string, key: string, {serviceName, brandName}: Brand): string {
  const last = endWithMaker.includes(key) && text.search(MAKER) < 0 ? text.toLowerCase().lastIndexOf('virove dero') : -1
  return text
    .replace(SERVICE, (_name, at: number) => (at === last ? brandName : serviceName))
    .replace(MAKER, () => brandName)
}

/** The texts as another maker says them. Those that the brand words itself are so under every part's name. */
const ofBrand = (brand: Brand): Tables => {
  const worded = brandTables(brand)
  return Object.fromEntries(
    Object.entries(planStoreTables).map(([locale, read]) => [
      locale,
      async () => {
        const [parts, own] = await Promise.all([read(), worded[locale]?.()])
        const name = ([key, text]: [string, string]) => {
          const other = renamed(text, key, brand)
          return [key, other === text ? text : (own?.vasGoods?.[key] ?? other)]
        }
        const say = (texts: Texts): Texts => Object.fromEntries(Object.entries(texts).map(name))
        return Object.fromEntries(Object.entries(parts).map(([part, texts]) => [part, say(texts)]))
      },
    ]),
  )
}

/** The plan store's texts in an edition of another maker, which words some of them its own way. */
export const oemTables = (brand: Brand): Tables => joinTables(ofBrand(brand), tablesOf(languages), brandTables(brand))
