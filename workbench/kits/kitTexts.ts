import type {Texts} from '@app/runtime/i18n/initI18n'

type Tables = Texts['tables']

const files = Object.values(import.meta.glob<Record<string, Tables>>('../../texts/*/tables.ts', {eager: true}))
const all = files.flatMap(file => Object.values(file))

/** The texts of every plug-in: a kit shows some by itself. */
export const kitTexts: Tables = Object.fromEntries(
  [...new Set(['en', ...all.flatMap(tables => Object.keys(tables))])].map(locale => [
    locale,
    async () => {
      const loaded = await Promise.all(all.map(tables => tables[locale]?.()))
      return {translation: Object.assign({}, ...loaded.map(table => table?.translation))}
    },
  ]),
)
