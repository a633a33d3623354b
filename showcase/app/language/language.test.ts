import {initI18n} from '@app/runtime/i18n/initI18n'
import {t} from '@app/runtime/i18n/t'
import {fileSystem} from '@app/runtime/phone/fileSystem'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {languageConfig} from './languageConfig'
import {type LanguageLoadHooks, loadNewerTexts} from './loadNewerTexts'

// Bundled translations are used first. Those that are missing come from the cache or, if that is empty or outdated, from
// the host's file. Without either, translations are downloaded. They replace the bundled ones until the next start.

type Texts = Record<string, string>

const downloadUrl = 'https://texts.example/fr-2.json'
const cacheFile = `${fileSystem.cacheFolder()}/languageCache/${languageConfig.Project}_fr.json`
const hostFile = '/phone/documents/fr.json'

const createCachedFile = (translation: Texts, url = downloadUrl) => JSON.stringify({downloadUrl: url, translation})

const bundledTexts = {
  en: async () => ({translation: {greeting: 'English', farewell: 'English'}}),
  fr: async () => ({translation: {greeting: 'French'}}),
}
beforeEach(async () => {
  simulatePhone()
  respondToDownloads(200, '{"greeting":"downloaded"}')
  await initI18n({tables: bundledTexts}, 'fr-FR')
})

const respondToDownloads = (status: number, body: string) =>
  vi.stubGlobal('fetch', async () => new Response(body, {status}))

const load = (hooks: LanguageLoadHooks = {}, {isSwitchedOn = true} = {}) =>
  loadNewerTexts(hostFile, hooks, {
    ...languageConfig,
    LanguageUnpack: isSwitchedOn ? 'on' : 'off',
    languageDownloadList: [{language: 'fr', downloadUrl}],
  })

test.each([
  ['the cached texts if they came from the current URL', downloadUrl, {cacheType: 'rnCache', farewell: 'cached'}],
  ["the host's texts if the cached ones came from an old URL", 'old URL', {cacheType: 'nativeCache', farewell: 'host'}],
])('initially loads %s', async (_case, cachedUrl, expected) => {
  await fileSystem.writeText(cacheFile, createCachedFile({farewell: 'cached'}, cachedUrl))
  await fileSystem.writeText(hostFile, '{"farewell":"host"}')
  const cacheLoadSuccess = vi.fn()
  await load({cacheLoadSuccess})
  expect(cacheLoadSuccess).toHaveBeenCalledWith(expect.objectContaining({cacheType: expected.cacheType}))
  expect(t('farewell')).toBe(expected.farewell)
})

test('uses cached translations only for keys that the bundled ones lack', async () => {
  await fileSystem.writeText(cacheFile, createCachedFile({greeting: 'cached', farewell: 'cached'}))
  await load()
  expect(t('greeting')).toBe('French')
  expect(t('farewell')).toBe('cached')
})

test('uses only the bundled translations while newer ones are switched off', async () => {
  await fileSystem.writeText(cacheFile, createCachedFile({farewell: 'cached'}))
  const localLoadSuccess = vi.fn()
  await load({localLoadSuccess}, {isSwitchedOn: false})
  expect(t('farewell')).toBe('English')
  expect(localLoadSuccess).toHaveBeenCalledOnce()
})

/** Loads newer translations and waits until their download has ended. */
async function loadAndDownload(hooks: LanguageLoadHooks = {}) {
  const endDownLoad = vi.fn()
  await load({...hooks, endDownLoad})
  await vi.waitFor(() => expect(endDownLoad).toHaveBeenCalled(), {timeout: 60_000})
}

test.each([
  ['contains no texts', JSON.stringify({downloadUrl})],
  ['is unreadable', '{{'],
])('downloads the translations if the cache %s', async (_case, text) => {
  await fileSystem.writeText(cacheFile, text)
  const cacheLoadSuccess = vi.fn()
  await loadAndDownload({cacheLoadSuccess})
  expect(cacheLoadSuccess).not.toHaveBeenCalled()
  expect(t('greeting')).toBe('downloaded')
})

test('replaces bundled translations with downloaded ones', async () => {
  await loadAndDownload()
  expect(t('greeting')).toBe('downloaded')
})

test('moves downloaded translations to the cache', async () => {
  await loadAndDownload()
  expect(await fileSystem.readText(cacheFile)).toBe(createCachedFile({greeting: 'downloaded'}))
  // The download itself goes to this temporary file.
  expect(await fileSystem.exists(`${fileSystem.cacheFolder()}/fr`)).toBe(false)
})

test('reports a successful download', async () => {
  const downLoadSuccess = vi.fn()
  await loadAndDownload({downLoadSuccess})
  expect(downLoadSuccess).toHaveBeenCalledOnce()
})

test.each([
  ['the server refuses', 404, '{"greeting":"downloaded"}'],
  ['contains no translations', 200, '<html>'],
])('treats a download that %s as failed', async (_case, status, body) => {
  respondToDownloads(status, body)
  const downLoadSuccess = vi.fn()
  await loadAndDownload({downLoadSuccess})
  expect(t('greeting')).toBe('French')
  expect(await fileSystem.exists(cacheFile)).toBe(false)
  expect(downLoadSuccess).not.toHaveBeenCalled()
})

test('treats a download that takes longer than 10 seconds as failed', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  vi.stubGlobal('fetch', async () => {
    await new Promise(resolve => setTimeout(resolve, 11_000))
    return new Response('{"greeting":"downloaded"}')
  })
  const downLoadError = vi.fn()
  await load({downLoadError})
  await vi.advanceTimersByTimeAsync(12_000)
  expect(t('greeting')).toBe('French')
  expect(downLoadError).toHaveBeenCalledWith(
    expect.objectContaining({errMessage: `Error: ${downloadUrl} downLoad timeout 10000`}),
  )
})
