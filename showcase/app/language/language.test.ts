import {initI18n} from '@app/runtime/i18n/initI18n'
import {t} from '@app/runtime/i18n/t'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {addNewerTexts, type LanguageLoadHooks} from './addNewerTexts'
import {languageConfig} from './languageConfig'
import {type FileOperations, loadInitialTexts, type TextPack} from './languageDownload'

const downloadUrl = 'https://texts.example/fr-2.json'
const cachePath = `cache/${languageConfig.Project}_fr.json`
const hostPath = 'host/fr.json'

const createCachedFile = (translation: TextPack, url = downloadUrl) => JSON.stringify({downloadUrl: url, translation})

/** Creates a file system in memory, in which every download gets the same response. */
function createFakeFiles(
  stored: Record<string, string> = {},
  response = {status: 200, body: '{"greeting":"downloaded"}'},
): FileOperations & {stored: Record<string, string>} {
  return {
    stored,
    async read(path) {
      const text = stored[path]
      if (text === undefined) throw new Error('missing')
      return text
    },
    async write(path, text) {
      stored[path] = text
    },
    remove: async path => void delete stored[path],
    async download(_url, path) {
      stored[path] = response.body
      return response.status
    },
  }
}

test.each([
  [
    'the cached texts if they came from the current URL',
    {[cachePath]: createCachedFile({greeting: 'cached'}), [hostPath]: '{"greeting":"from host"}'},
    {from: 'rnCache', texts: {greeting: 'cached'}},
  ],
  [
    "the host's texts if the cached ones came from an old URL",
    {[cachePath]: createCachedFile({greeting: 'cached'}, 'old URL'), [hostPath]: '{"greeting":"from host"}'},
    {from: 'nativeCache', texts: {greeting: 'from host'}},
  ],
  [
    'nothing if the cache contains no texts',
    {[cachePath]: JSON.stringify({downloadUrl})},
    {from: 'download', texts: {}},
  ],
  ['nothing if the cache is unreadable', {[cachePath]: '{{'}, {from: 'download', texts: {}}],
])('initially loads %s', async (_case, stored, expected) => {
  const source = {address: downloadUrl, cache: cachePath, hostFile: hostPath}
  expect(await loadInitialTexts(source, createFakeFiles(stored))).toEqual(expected)
})

const bundledTexts = {
  en: async () => ({translation: {greeting: 'English', farewell: 'English'}}),
  fr: async () => ({translation: {greeting: 'French'}}),
}
beforeEach(() => initI18n({tables: bundledTexts}, 'fr-FR'))

const downloadConfig = {
  ...languageConfig,
  LanguageUnpack: 'on',
  languageDownloadList: [{language: 'fr', downloadUrl}],
} as const
const getLocations = (files: FileOperations) => ({files, cache: 'cache', temporary: 'tmp'})

test('uses cached translations only for keys that the bundled ones lack', async () => {
  const files = createFakeFiles({[cachePath]: createCachedFile({greeting: 'cached', farewell: 'cached'})})
  await addNewerTexts(getLocations(files), {}, downloadConfig)
  expect(t('greeting')).toBe('French')
  expect(t('farewell')).toBe('cached')
})

test('uses only the bundled translations while downloads are switched off', async () => {
  const localLoadSuccess = vi.fn()
  const files = createFakeFiles({[cachePath]: createCachedFile({farewell: 'cached'})})
  await addNewerTexts(getLocations(files), {localLoadSuccess}, {...downloadConfig, LanguageUnpack: 'off'})
  expect(t('farewell')).toBe('English')
  expect(localLoadSuccess).toHaveBeenCalledOnce()
})

/** Adds newer translations and waits until their download has ended. */
async function addDownloadedTexts(files: FileOperations, hooks: LanguageLoadHooks = {}) {
  const endDownLoad = vi.fn()
  await addNewerTexts(getLocations(files), {...hooks, endDownLoad}, downloadConfig)
  await vi.waitFor(() => expect(endDownLoad).toHaveBeenCalled())
}

test('prefers downloaded translations to bundled ones', async () => {
  await addDownloadedTexts(createFakeFiles())
  expect(t('greeting')).toBe('downloaded')
})

test('moves downloaded translations to the cache', async () => {
  const files = createFakeFiles()
  await addDownloadedTexts(files)
  expect(files.stored).toEqual({[cachePath]: createCachedFile({greeting: 'downloaded'})})
})

test('reports a successful download', async () => {
  const downLoadSuccess = vi.fn()
  await addDownloadedTexts(createFakeFiles(), {downLoadSuccess})
  expect(downLoadSuccess).toHaveBeenCalledOnce()
})

test.each([
  ['the server refuses', {status: 404, body: '{"greeting":"downloaded"}'}],
  ['contains no translations', {status: 200, body: '<html>'}],
])('treats a download that %s as failed', async (_case, response) => {
  const downLoadSuccess = vi.fn()
  const files = createFakeFiles({}, response)
  await addDownloadedTexts(files, {downLoadSuccess})
  expect(t('greeting')).toBe('French')
  expect(files.stored[cachePath]).toBeUndefined()
  expect(downLoadSuccess).not.toHaveBeenCalled()
})

test('treats a download that takes longer than 10 seconds as failed', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const downLoadError = vi.fn()
  const files = createFakeFiles()
  const downloadSlowly: FileOperations['download'] = async (url, path) => {
    await new Promise(resolve => setTimeout(resolve, 11_000))
    return files.download(url, path)
  }
  await addNewerTexts(getLocations({...files, download: downloadSlowly}), {downLoadError}, downloadConfig)
  await vi.advanceTimersByTimeAsync(12_000)
  expect(t('greeting')).toBe('French')
  expect(downLoadError).toHaveBeenCalledWith(
    expect.objectContaining({errMessage: `Error: ${downloadUrl} downLoad timeout 10000`}),
  )
})
