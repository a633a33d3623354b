import {initI18n} from '@app/runtime/i18n/initI18n'
import {t} from '@app/runtime/i18n/t'
import {beforeEach, expect, test, vi} from 'vitest'
import {addNewerTexts, type LanguageLoadHooks} from './addNewerTexts'
import {languageConfig} from './languageConfig'
import {type FileOperations, loadInitialTexts} from './languageDownload'

const address = 'https://texts.example/fr-2.json'
const cache = 'cache/RivuzizIrezez_fr.json'
const createCachedFile = (downloadUrl: string, a: string) => JSON.stringify({downloadUrl, translation: {a}})

function createFakeFiles(
  held: Record<string, string>,
  status = 200,
  file = '{"a":"new","b":"new"}',
): FileOperations & {held: Record<string, string>} {
  return {
    held,
    async read(path) {
      const text = held[path]
      if (text === undefined) throw new Error('missing')
      return text
    },
    async write(path, text) {
      held[path] = text
    },
    remove: async path => void delete held[path],
    async download(_address, path) {
      held[path] = file
      return status
    },
  }
}

test.each([
  [
    'the cached file if it came from the current URL',
    {[cache]: createCachedFile(address, '1')},
    undefined,
    {from: 'rnCache', texts: {a: '1'}},
  ],
  [
    "the host's file if the cached one came from an old URL",
    {[cache]: createCachedFile('old', '1'), host: '{"a":"2"}'},
    'host',
    {from: 'nativeCache', texts: {a: '2'}},
  ],
  [
    'nothing if the cached file has no translations',
    {[cache]: JSON.stringify({downloadUrl: address})},
    undefined,
    {from: 'download', texts: {}},
  ],
  [
    'nothing if the cached file is unreadable and there is no host file',
    {[cache]: '{{'},
    'host',
    {from: 'download', texts: {}},
  ],
])('initially loads %s', async (_case, held, hostFile, expected) => {
  expect(await loadInitialTexts({address, cache, hostFile}, createFakeFiles(held as Record<string, string>))).toEqual(
    expected,
  )
})

const enabledConfig = {
  ...languageConfig,
  LanguageUnpack: 'on',
  languageDownloadList: [{language: 'fr', downloadUrl: address}],
} as const
const createLocations = (files: FileOperations) => ({files, cache: 'cache', temporary: 'tmp'})

beforeEach(() =>
  initI18n(
    {
      tables: {
        en: async () => ({translation: {a: 'one', b: 'two'}}),
        fr: async () => ({translation: {a: 'un'}}),
      },
    },
    'fr-FR',
  ),
)

test('uses cached translations only for keys that the bundled ones lack', async () => {
  const stored = JSON.stringify({downloadUrl: address, translation: {a: 'old', b: 'deux'}})
  await addNewerTexts(createLocations(createFakeFiles({[cache]: stored})), {}, enabledConfig)
  expect([t('a'), t('b')]).toEqual(['un', 'deux'])
})

test('caches downloaded translations and prefers them to bundled ones, but ignores failed downloads', async () => {
  const ended = (hooks: LanguageLoadHooks, files: FileOperations) =>
    new Promise<void>(endDownLoad => void addNewerTexts(createLocations(files), {...hooks, endDownLoad}, enabledConfig))
  const downLoadSuccess = vi.fn()
  for (const files of [createFakeFiles({}, 404), createFakeFiles({}, 200, '<html>')]) {
    await ended({downLoadSuccess}, files)
    expect([t('a'), downLoadSuccess.mock.calls.length, files.held[cache]]).toEqual(['un', 0, undefined])
  }
  const files = createFakeFiles({})
  await ended({downLoadSuccess}, files)
  expect([t('a'), downLoadSuccess.mock.calls.length]).toEqual(['new', 1])
  expect(Object.keys(files.held)).toEqual([cache])
})

test('gives up on a slow download and ignores its late result', async () => {
  vi.useFakeTimers()
  const downLoadError = vi.fn()
  const late = new Promise<number>(done => setTimeout(done, 11_000, 200))
  await addNewerTexts(
    createLocations({...createFakeFiles({'tmp/fr': '{"a":"late"}'}), download: () => late}),
    {downLoadError},
    enabledConfig,
  )
  await vi.advanceTimersByTimeAsync(12_000)
  vi.useRealTimers()
  expect(downLoadError.mock.lastCall?.[0].errMessage).toContain(`${address} downLoad timeout 10000`)
  expect(t('a')).toBe('un')
})

test('uses only the bundled translations while downloads are switched off', async () => {
  const localLoadSuccess = vi.fn()
  await addNewerTexts(createLocations(createFakeFiles({[cache]: createCachedFile(address, 'old')})), {localLoadSuccess})
  expect([t('a'), localLoadSuccess.mock.calls.length]).toEqual(['un', 1])
})
