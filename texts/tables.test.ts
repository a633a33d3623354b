import {existsSync, readFileSync} from 'node:fs'
import {describe, expect, test} from 'vitest'
import {importsOf} from '../tools/importsOf.mjs'
import {plugins} from '../tools/plugins.mjs'
import {exceptions} from './exceptions'
import labels from './labels/en'
import {oemTables} from './planstore/oemTables'
import type {Tables} from './tablesOf'

const tables: Record<string, Tables> = Object.fromEntries(
  Object.entries(import.meta.glob<Record<string, Tables>>('./*/tables.ts', {eager: true})).map(([file, module]) => [
    file.split('/')[1] as string,
    Object.values(module)[0] as Tables,
  ]),
)

/** Its texts by key, with the namespace before all keys but those of the main one. */
async function textsOf(tables: Tables, language: string): Promise<Record<string, string>> {
  const named = Object.entries((await tables[language]?.()) ?? {}).flatMap(([namespace, texts]) =>
    Object.entries(texts).map(([key, text]) => [namespace === 'translation' ? key : `${namespace}:${key}`, text]),
  )
  return Object.fromEntries(named)
}

describe.each(Object.entries({...tables, oem: oemTables({serviceName: 'Home Guard', brandName: 'Acme'})}))(
  '%s',
  (_name, tables) => {
    const others = Object.keys(tables).filter(language => language !== 'en')
    test.each(others)('%s has every text, and in it what the screens fill in', async language => {
      const english = await textsOf(tables, 'en')
      const texts = await textsOf(tables, language)
      expect(Object.keys(texts).sort()).toEqual(Object.keys(english).sort())
      const form = (text = '') => ({isEmpty: !text, marks: text.match(/\{\{\w+\}\}|<\/?\d+>/g)?.sort()})
      for (const [key, text] of Object.entries(english))
        expect({key, ...form(texts[key])}).toEqual({key, ...form(text)})
    })
  },
)

/** The letters of the languages that do not write with Latin ones. */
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

test.each(Object.entries(letters))('%s leaves no text in English', async (language, own) => {
  const left = Object.entries(tables).map(async ([name, each]) =>
    Object.entries(await textsOf(each, language))
      .filter(([, text]) => {
        const words = text.replace(/\{\{\w+\}\}|<\/?\d+>/g, '').replace(names, '')
        return /\p{L}{3}/u.test(words) && !own.test(words)
      })
      .map(([key, text]) => `${name} ${key}: ${text}`),
  )
  expect((await Promise.all(left)).flat()).toEqual([])
})

/** All of ours that a plug-in can load. */
function modulesOf(entry: string): string[] {
  const found = new Set([entry])
  for (const file of found)
    for (const path of importsOf(file)) {
      const target = [path, `${path}.ts`, `${path}.tsx`].find(name => /\.tsx?$/.test(name) && existsSync(name))
      if (target) found.add(target)
    }
  return [...found]
}

const matches = (pattern: string, key: string) =>
  pattern.endsWith('*') ? key.startsWith(pattern.slice(0, -1)) : key === pattern

describe.each(Object.entries(plugins))('%s', async (name, {entry}) => {
  const files = modulesOf(entry).filter(file => !file.startsWith('texts/'))
  const source = files.map(file => readFileSync(file, 'utf8')).join('\n')
  const imported = new Set(files.flatMap(importsOf))
  const own = Object.entries(tables).filter(([folder]) => imported.has(`texts/${folder}/tables`))
  const keys = (await Promise.all(own.map(async ([, each]) => Object.keys(await textsOf(each, 'en'))))).flat()
  const {missing = {}, unused = {}} = exceptions[name] ?? {}

  test('every text that its modules ask for exists', () => {
    const asked = [...source.matchAll(/\bt\(\s*['"]([^'"]+)['"]/g)].map(([, key]) => key as string)
    expect(new Set(asked.filter(key => !keys.includes(key)))).toEqual(new Set(Object.keys(missing)))
  })

  test('no text is there for nothing', () => {
    const words = new Set([...source.matchAll(/['"`]([\w.:-]+)['"`]/g)].map(([, word]) => word))
    // "device_manage_${month}": what begins or ends so may be meant.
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
    // A reason without its text has had its day.
    expect(reasons.filter(pattern => !idle.some(key => matches(pattern, key)))).toEqual([])
  })
})

test('a screen reader has a word for each control without a text, and no other', () => {
  const files = new Set([...Object.values(plugins).map(({entry}) => entry), 'kits/lkit/lKit.ts'].flatMap(modulesOf))
  const asked = [...files].flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/\bspoken\(([^)]+)\)/g)].flatMap(([, names = '']) =>
      [...names.matchAll(/'([^']+)'/g)].map(([, name]) => name),
    ),
  )
  expect(new Set(asked)).toEqual(new Set(Object.keys(labels)))
})
