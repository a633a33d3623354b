import {reportError} from '@app/runtime/errors/reportError'
import {translation} from '@app/runtime/i18n/translation'
import {languageConfig} from './languageConfig'
import {downloadTexts, type FileOperations, loadInitialTexts, type TextPack} from './languageDownload'
import {timeoutPromise} from './timeoutPromise'

const NAMESPACE = 'translation'
const DOWNLOAD_TIMEOUT_MS = 10_000

/**
 * Callbacks that report how a language's translations were loaded. Durations are in milliseconds, timestamps in
 * milliseconds since 1970.
 */
export interface LanguageLoadHooks {
  startDownLoad?(): void
  endDownLoad?(): void
  downLoadError?(told: {errMessage: string; errorTimeStamp: number}): void
  downLoadSuccess?(told: {downLoadTime: number; successTimeStamp: number}): void
  cacheLoadSuccess?(told: {cacheType: 'rnCache' | 'nativeCache'; cacheTime: number; successTimeStamp: number}): void
  localLoadSuccess?(told: {successTimeStamp: number}): void
}

export interface TextLocations {
  files: FileOperations
  /** Folders for the plug-in's cached translations and for files that are being downloaded. */
  cache: string
  temporary: string
  hostFile?: string | undefined
}

/**
 * Adds newer translations to the bundled ones. Cached translations only fill in missing texts. If nothing is cached,
 * translations are downloaded and override the bundled ones.
 */
export async function addNewerTexts(
  {files, cache, temporary, hostFile}: TextLocations,
  hooks: LanguageLoadHooks = {},
  {DefaultLanguage, LanguageUnpack, Project, languageDownloadList} = languageConfig,
): Promise<void> {
  const {language} = translation
  if (LanguageUnpack !== 'on' || language === DefaultLanguage)
    return hooks.localLoadSuccess?.({successTimeStamp: Date.now()})

  const getBundledTexts = (): TextPack => translation.getResourceBundle(language, NAMESPACE) ?? {}
  const add = (texts: TextPack) => translation.addResourceBundle(language, NAMESPACE, texts)

  const address = languageDownloadList.find(listed => listed.language === language)?.downloadUrl ?? ''
  const source = {address, cache: `${cache}/${Project}_${language}.json`, hostFile}
  const start = Date.now()
  const {from, texts} = await loadInitialTexts(source, files)
  if (from !== 'download') {
    add({...texts, ...getBundledTexts()})
    const successTimeStamp = Date.now()
    return hooks.cacheLoadSuccess?.({cacheType: from, cacheTime: successTimeStamp - start, successTimeStamp})
  }
  // Don't wait for the download. Its texts are added once they arrive.
  void load()

  async function load() {
    hooks.startDownLoad?.()
    const begun = Date.now()
    const download: FileOperations['download'] = (address, path) =>
      timeoutPromise(
        files.download(address, path),
        DOWNLOAD_TIMEOUT_MS,
        `${address} downLoad timeout ${DOWNLOAD_TIMEOUT_MS}`,
      )
    try {
      const isDownloaded = await downloadTexts(source, {...files, download}, `${temporary}/${language}`, add)
      const successTimeStamp = Date.now()
      if (isDownloaded) hooks.downLoadSuccess?.({downLoadTime: successTimeStamp - begun, successTimeStamp})
    } catch (failure) {
      reportError(failure)
      hooks.downLoadError?.({errMessage: String(failure), errorTimeStamp: Date.now()})
    } finally {
      hooks.endDownLoad?.()
    }
  }
}
