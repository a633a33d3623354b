import type {Tables} from './createTables'

const modules = import.meta.glob<Record<string, Tables>>('./*/tables.ts', {eager: true})

/** The tables of all folders by file, such as `texts/agent/tables.ts`. Only for tests. */
export const tablesByFile: Record<string, Tables> = Object.fromEntries(
  Object.entries(modules).flatMap(([path, module]) =>
    Object.values(module).map(tables => [path.replace('./', 'texts/'), tables]),
  ),
)

/** Returns the texts of a language by key. Outside the default namespace, keys are prefixed with the namespace. */
export async function loadTexts(tables: Tables, language: string): Promise<Record<string, string>> {
  const textsByNamespace = (await tables[language]?.()) ?? {}
  const textsByKey: Record<string, string> = {}
  for (const [namespace, texts] of Object.entries(textsByNamespace)) {
    const prefix = namespace === 'translation' ? '' : `${namespace}:`
    for (const [key, text] of Object.entries(texts)) textsByKey[prefix + key] = text
  }
  return textsByKey
}
