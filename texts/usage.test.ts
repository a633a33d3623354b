import {readFileSync} from 'node:fs'
import {describe, expect, test} from 'vitest'
import {findModules} from '../tools/findModules.mjs'
import {plugins} from '../tools/plugins.mjs'
import {exceptions} from './exceptions'
import {findAriaLabels, findTranslationKeys, findUnusedKeys} from './findKeys'
import labels from './labels/en'
import {loadTexts, tablesByFile} from './loadTexts'

const readCode = (files: string[]) =>
  files
    .filter(file => !file.startsWith('texts/'))
    .map(file => readFileSync(file, 'utf8'))
    .join('\n')

/** Returns the translation keys that a plug-in's code uses without a text, and those that have a text but no use. */
async function findMismatches(entry: string) {
  const files = findModules(entry)
  const tables = Object.entries(tablesByFile).filter(([file]) => files.includes(file))
  const texts = await Promise.all(tables.map(([, tables]) => loadTexts(tables, 'en')))
  // Screen reader labels have their own test.
  const keys = texts.flatMap(Object.keys).filter(key => !key.startsWith('labels:'))
  const code = readCode(files)
  return {
    missing: findTranslationKeys(code).filter(key => !keys.includes(key)),
    unused: findUnusedKeys(keys, code),
  }
}

/** Whether an exception applies to a key. A trailing `*` matches any ending. */
const matches = (exception: string, key: string) =>
  exception.endsWith('*') ? key.startsWith(exception.slice(0, -1)) : key === exception

describe.each(Object.entries(plugins))('plug-in %s', (name, {entry}) => {
  const missingExceptions = Object.keys(exceptions[name]?.missing ?? {})
  const unusedExceptions = Object.keys(exceptions[name]?.unused ?? {})

  test('has a text for every translation key in its code', async () => {
    const {missing} = await findMismatches(entry)
    expect(missing.filter(key => !missingExceptions.includes(key))).toEqual([])
  })

  test('has no unused texts', async () => {
    const {unused} = await findMismatches(entry)
    expect(unused.filter(key => !unusedExceptions.some(exception => matches(exception, key)))).toEqual([])
  })

  test('has no outdated exceptions', async () => {
    const {missing, unused} = await findMismatches(entry)
    expect(missingExceptions.filter(key => !missing.includes(key))).toEqual([])
    expect(unusedExceptions.filter(exception => !unused.some(key => matches(exception, key)))).toEqual([])
  })
})

test('the screen reader labels are exactly those that the code uses', () => {
  const entries = Object.values(plugins).map(({entry}) => entry)
  // No plug-in imports all components of this kit.
  const code = readCode([...entries, 'kits/lkit/lKit.ts'].flatMap(findModules))
  expect(new Set(findAriaLabels(code))).toEqual(new Set(Object.keys(labels)))
})
