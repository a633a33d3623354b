import {reportError} from '@app/runtime/errors/reportError'
import {translation} from '@app/runtime/i18n/translation'
import {toRecord} from '@app/runtime/parse/toRecord'
import {downloadToFile, fileSystem} from '@app/runtime/phone/fileSystem'
import {languageConfig} from './languageConfig'
import {timeoutPromise} from './timeoutPromise'

/**
 * Callbacks that report how a language's translations were loaded. Durations are in milliseconds, timestamps in
 * milliseconds since 1970.
 */
export interface LanguageLoadHooks {
  startDownLoad?(): void
  endDownLoad?(): void
  /** Called when the download fails, but not when the server refuses it. */
  downLoadError?(details: {errMessage: string; errorTimeStamp: number}): void
  downLoadSuccess?(details: {downLoadTime: number; successTimeStamp: number}): void
  cacheLoadSuccess?(details: {cacheType: 'rnCache' | 'nativeCache'; cacheTime: number; successTimeStamp: number}): void
  localLoadSuccess?(details: {successTimeStamp: number}): void
}

/** Translations by key. */
type Texts = Record<string, unknown>

const NAMESPACE = 'translation'
const DOWNLOAD_TIMEOUT_MS = 10_000

/**
 * Adds newer translations to the bundled ones: those from the cache, else those from the host's file for this language.
 * Both only fill in missing texts. If there are none, translations are downloaded and override the bundled ones.
 */
export async function loadNewerTexts(
  hostFile?: string,
  hooks: LanguageLoadHooks = {},
  {DefaultLanguage, LanguageUnpack, Project, languageDownloadList} = languageConfig,
): Promise<void> {
  const cacheFolder = `${fileSystem.cacheFolder()}/languageCache`
  await fileSystem.makeFolder(cacheFolder)

  const {language} = translation
  if (LanguageUnpack !== 'on' || language === DefaultLanguage) {
    hooks.localLoadSuccess?.({successTimeStamp: Date.now()})
    return
  }

  const downloadUrl = languageDownloadList.find(entry => entry.language === language)?.downloadUrl ?? ''
  const cacheFile = `${cacheFolder}/${Project}_${language}.json`
  const startTime = Date.now()
  function addMissingTexts(texts: Texts, cacheType: 'rnCache' | 'nativeCache') {
    const bundledTexts = translation.getResourceBundle(language, NAMESPACE)
    translation.addResourceBundle(language, NAMESPACE, {...texts, ...bundledTexts})
    const successTimeStamp = Date.now()
    hooks.cacheLoadSuccess?.({cacheType, cacheTime: successTimeStamp - startTime, successTimeStamp})
  }

  const cachedTexts = await readCachedTexts(cacheFile, downloadUrl)
  if (cachedTexts) return addMissingTexts(cachedTexts, 'rnCache')

  const hostTexts = hostFile ? await readHostTexts(hostFile) : undefined
  if (hostTexts) return addMissingTexts(hostTexts, 'nativeCache')

  // Don't wait for the download. Its texts are added once they arrive.
  void downloadTexts({language, downloadUrl, cacheFile, hooks})
}

/** Returns the cached translations, unless they came from another URL than the current one. */
async function readCachedTexts(cacheFile: string, downloadUrl: string): Promise<Texts | undefined> {
  // A missing or unreadable file counts as an empty one.
  const content = await fileSystem.readText(cacheFile).catch(() => '')
  const cached = toRecord(content)
  const isCurrent = downloadUrl !== '' && cached?.downloadUrl === downloadUrl
  return isCurrent ? toRecord(cached.translation) : undefined
}

/**
 * Returns the translations in the host's file, or undefined if the file is missing. An invalid file counts as an empty
 * one, so nothing is downloaded in its place.
 */
async function readHostTexts(hostFile: string): Promise<Texts | undefined> {
  const content = await fileSystem.readText(hostFile).catch(() => undefined)
  return content === undefined ? undefined : (toRecord(content) ?? {})
}

interface TextDownload {
  language: string
  /** Empty if the language has no download. */
  downloadUrl: string
  cacheFile: string
  hooks: LanguageLoadHooks
}

/** Downloads the translations, adds them to the bundled ones and caches them. */
async function downloadTexts({language, downloadUrl, cacheFile, hooks}: TextDownload): Promise<void> {
  hooks.startDownLoad?.()
  const startTime = Date.now()
  const temporaryFile = `${fileSystem.cacheFolder()}/${language}`
  try {
    if (downloadUrl === '') return
    const download = downloadToFile(downloadUrl, temporaryFile, {}, () => {})
    const timeoutMessage = `${downloadUrl} downLoad timeout ${DOWNLOAD_TIMEOUT_MS}`
    const {status} = await timeoutPromise(download.done, DOWNLOAD_TIMEOUT_MS, timeoutMessage)
    if (status !== 200) return

    const texts = toRecord(await fileSystem.readText(temporaryFile))
    // Treat an unreadable file as a failed download, and don't cache it.
    if (!texts) throw new Error(`Invalid translation file: ${downloadUrl}`)
    translation.addResourceBundle(language, NAMESPACE, texts)
    await fileSystem.writeText(cacheFile, JSON.stringify({downloadUrl, translation: texts}))
    await fileSystem.remove(temporaryFile)
    const successTimeStamp = Date.now()
    hooks.downLoadSuccess?.({downLoadTime: successTimeStamp - startTime, successTimeStamp})
  } catch (failure) {
    reportError(failure)
    hooks.downLoadError?.({errMessage: String(failure), errorTimeStamp: Date.now()})
  } finally {
    hooks.endDownLoad?.()
  }
}
