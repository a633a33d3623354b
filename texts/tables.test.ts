import {existsSync, readFileSync} from 'node:fs'
import {describe, expect, test} from 'vitest'
import {getImports} from '../tools/getImports.mjs'
import {plugins} from '../tools/plugins.mjs'
import type {Tables} from './createTables'
import {exceptions} from './exceptions'
import labels from './labels/en'
import {createOemTables} from './planstore/createOemTables'

const tables: Record<string, Tables> = Object.fromEntries(
  Object.entries(import.meta.glob<Record<string, Tables>>('./*/tables.ts', {eager: true})).map(([file, module]) => [
    file.split('/')[1] as string,
    Object.values(module)[0] as Tables,
  ]),
)

/** Returns the texts of a language by key. Outside the default namespace, keys are prefixed with the namespace. */
async function loadTexts(tables: Tables, language: string): Promise<Record<string, string>> {
  const named = Object.entries((await tables[language]?.()) ?? {}).flatMap(([namespace, texts]) =>
    Object.entries(texts).map(([key, text]) => [namespace === 'translation' ? key : `${namespace}:${key}`, text]),
  )
  return Object.fromEntries(named)
}

describe.each(Object.entries({...tables, oem: createOemTables({serviceName: 'Home Guard', brandName: 'Acme'})}))(
  '%s',
  (_name, tables) => {
    const others = Object.keys(tables).filter(language => language !== 'en')
    test.each(others)('%s has the same translation keys and placeholders as English', async language => {
      const english = await loadTexts(tables, 'en')
      const texts = await loadTexts(tables, language)
      expect(Object.keys(texts).sort()).toEqual(Object.keys(english).sort())
      const form = (text = '') => ({isEmpty: !text, marks: text.match(/\{\{\w+\}\}|<\/?\d+>/g)?.sort()})
      for (const [key, text] of Object.entries(english))
        expect({key, ...form(texts[key])}).toEqual({key, ...form(text)})
    })
  },
)

/** Characters of the languages that don't use the Latin alphabet. */
const letters: Record<string, RegExp> = {
  ar: /\p{Script=Arabic}/u,
  bg: /\p{Script=Cyrillic}/u,
  bn: /\p{Script=Bengali}/u,
  he: /\p{Script=Hebrew}/u,
  ja: /[\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Han}]/u,
  ko: /\p{Script=Hangul}/u,
  ru: /\p{Script=Cyrillic}/u,
  th: /\p{Script=Thai}/u,
  uk: /\p{Script=Cyrillic}/u,
  zh_CN: /\p{Script=Han}/u,
  zh_TW: /\p{Script=Han}/u,
}
const names =
  /[Vv]irove dero|Orvel|Dorov Irez|ZoravEzav|Rizura Vurero Vurav|Siri|App Store|AI Insight|[A-Z]{2,}|\b(Lite|Starter|Basic|Plus|Pro|Live)\b/g

test.each(Object.entries(letters))('%s has no untranslated texts', async (language, own) => {
  const left = Object.entries(tables).map(async ([name, each]) =>
    Object.entries(await loadTexts(each, language))
      .filter(([, text]) => {
        const words = text.replace(/\{\{\w+\}\}|<\/?\d+>/g, '').replace(names, '')
        return /\p{L}{3}/u.test(words) && !own.test(words)
      })
      .map(([key, text]) => `${name} ${key}: ${text}`),
  )
  expect((await Promise.all(left)).flat()).toEqual([])
})

/** Returns `entry` and all project modules that it imports, directly or indirectly. */
function findModules(entry: string): string[] {
  const found = new Set([entry])
  for (const file of found)
    for (const path of getImports(file)) {
      const target = [path, `${path}.ts`, `${path}.tsx`].find(name => /\.tsx?$/.test(name) && existsSync(name))
      if (target) found.add(target)
    }
  return [...found]
}

const matches = (pattern: string, key: string) =>
  pattern.endsWith('*') ? key.startsWith(pattern.slice(0, -1)) : key === pattern

describe.each(Object.entries(plugins))('%s', async (name, {entry}) => {
  const files = findModules(entry).filter(file => !file.startsWith('texts/'))
  const source = files.map(file => readFileSync(file, 'utf8')).join('\n')
  const imported = new Set(files.flatMap(getImports))
  const own = Object.entries(tables).filter(([folder]) => imported.has(`texts/${folder}/tables`))
  const keys = (await Promise.all(own.map(async ([, each]) => Object.keys(await loadTexts(each, 'en'))))).flat()
  const {missing = {}, unused = {}} = exceptions[name] ?? {}

  test('has a text for every translation key in its code', () => {
    const asked = [...source.matchAll(/\bt\(\s*['"]([^'"]+)['"]/g)].map(([, key]) => key as string)
    expect(new Set(asked.filter(key => !keys.includes(key)))).toEqual(new Set(Object.keys(missing)))
  })

  test('has no unused texts', () => {
    const words = new Set([...source.matchAll(/['"`]([\w.:-]+)['"`]/g)].map(([, word]) => word))
    // Keys like `device_manage_${month}` come from a template, so any key with its start and end counts as used.
    const parts = [...source.matchAll(/`([\w.:]*)\$\{[^`}]*\}([\w.]*)`/g)].filter(
      ([, start, end]) => `${start}${end}`.length > 3,
    )
    const idle = keys.filter(key => {
      if (key.startsWith('labels:')) return false
      const bare = key.replace(/^\w+:/, '')
      return (
        !words.has(key) &&
        !words.has(bare) &&
        !parts.some(([, start = '', end = '']) =>
          [key, bare].some(each => each.startsWith(start) && each.endsWith(end)),
        )
      )
    })
    const reasons = Object.keys(unused)
    expect(idle.filter(key => !reasons.some(pattern => matches(pattern, key)))).toEqual([])
    // Exceptions that no longer match an unused text must be removed.
    expect(reasons.filter(pattern => !idle.some(key => matches(pattern, key)))).toEqual([])
  })
})

test('every accessibility label in the code has a text, and no label is unused', () => {
  const files = new Set([...Object.values(plugins).map(({entry}) => entry), 'kits/lkit/lKit.ts'].flatMap(findModules))
  const asked = [...files].flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/\bgetAriaLabel\(([^)]+)\)/g)].flatMap(([, names = '']) =>
      [...names.matchAll(/'([^']+)'/g)].map(([, name]) => name),
    ),
  )
  expect(new Set(asked)).toEqual(new Set(Object.keys(labels)))
})
