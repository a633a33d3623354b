import {describe, expect, test} from 'vitest'
import {loadTexts, tablesByFile} from './loadTexts'
import {createOemTables} from './planstore/createOemTables'

const allTables = {
  ...tablesByFile,
  'OEM edition of the plan store': createOemTables({serviceName: 'ACME', brandName: 'ACME'}),
}

/** Placeholders such as `{{count}}` and tags such as `<1>`. */
const placeholders = /\{\{\w+\}\}|<\/?\d+>/g

/** Returns the placeholders of each text by key, or "empty" for an empty text. */
function listPlaceholders(texts: Record<string, string>) {
  const placeholdersByKey: Record<string, string> = {}
  for (const [key, text] of Object.entries(texts))
    placeholdersByKey[key] = text ? (text.match(placeholders) ?? []).sort().join(' ') : 'empty'
  return placeholdersByKey
}

describe.each(Object.entries(allTables))('%s', (_name, tables) => {
  const translations = Object.keys(tables).filter(language => language !== 'en')

  test.each(translations)('%s has the same translation keys and placeholders as English', async language => {
    const english = await loadTexts(tables, 'en')
    const translated = await loadTexts(tables, language)
    expect(listPlaceholders(translated)).toEqual(listPlaceholders(english))
  })
})

/** Scripts of the languages that aren't written in Latin letters. */
const scripts: Record<string, RegExp> = {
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

/** Names and abbreviations that are in Latin letters in every language. */
const latinNames =
  /[Vv]irove dero|Orvel|Dorov Irez|ZoravEzav|Rizura Vurero Vurav|Siri|App Store|AI Insight|[A-Z]{2,}|\b(Lite|Starter|Basic|Plus|Pro|Live)\b/g

/** Whether a text has words, but none in the given script. */
function isUntranslated(text: string, script: RegExp): boolean {
  const words = text.replace(placeholders, '').replace(latinNames, '')
  return /\p{L}{3}/u.test(words) && !script.test(words)
}

describe.each(Object.entries(allTables))('%s', (_name, tables) => {
  const languages = Object.entries(scripts).filter(([language]) => language in tables)

  test.each(languages)('%s has no untranslated texts', async (language, script) => {
    const texts = Object.entries(await loadTexts(tables, language))
    expect(texts.filter(([, text]) => isUntranslated(text, script))).toEqual([])
  })
})
