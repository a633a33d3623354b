import {reportError} from '@app/runtime/errors/reportError'
import {translation} from '@app/runtime/i18n/translation'
import {languageConfig} from './languageConfig'
import {downloadTexts, type TextFiles, type TextPack, textsAtHand} from './languageDownload'
import {timeoutPromise} from './timeoutPromise'

const NAMESPACE = 'translation'
const PATIENCE_MS = 10_000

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

interface Places {
  files: TextFiles
  /** Folders for the plug-in's cached translations and for files that are being downloaded. */
  cache: string
  temporary: string
  hostFile?: string | undefined
}

/**
 * Adds newer translations to the ones that ship with the plug-in. Cached ones only fill in missing texts. If there are
 * none, they are downloaded and override the existing texts.
 */
export async function addNewerTexts(
  {files, cache, temporary, hostFile}: Places,
  hooks: LanguageLoadHooks = {},
  {DefaultLanguage, LanguageUnpack, Project, languageDownloadList} = languageConfig,
): Promise<void> {
  const {language} = translation
  if (LanguageUnpack !== 'on' || language === DefaultLanguage)
    return hooks.localLoadSuccess?.({successTimeStamp: Date.now()})

  const carried = (): TextPack => translation.getResourceBundle(language, NAMESPACE) ?? {}
  const add = (texts: TextPack) => translation.addResourceBundle(language, NAMESPACE, texts)

  const address = languageDownloadList.find(listed => listed.language === language)?.downloadUrl ?? ''
  const source = {address, cache: `${cache}/${Project}_${language}.json`, hostFile}
  const start = Date.now()
  const {from, texts} = await textsAtHand(source, files)
  if (from !== 'download') {
    add({...texts, ...carried()})
    const successTimeStamp = Date.now()
    return hooks.cacheLoadSuccess?.({cacheType: from, cacheTime: successTimeStamp - start, successTimeStamp})
  }
  // Don't wait for the download: its texts are shown once they arrive.
  void load()

  async function load() {
    hooks.startDownLoad?.()
    const begun = Date.now()
    const download: TextFiles['download'] = (address, path) =>
      timeoutPromise(files.download(address, path), PATIENCE_MS, `${address} downLoad timeout ${PATIENCE_MS}`)
    try {
      const came = await downloadTexts(source, {...files, download}, `${temporary}/${language}`, add)
      const successTimeStamp = Date.now()
      if (came) hooks.downLoadSuccess?.({downLoadTime: successTimeStamp - begun, successTimeStamp})
    } catch (failure) {
      reportError(failure)
      hooks.downLoadError?.({errMessage: String(failure), errorTimeStamp: Date.now()})
    } finally {
      hooks.endDownLoad?.()
    }
  }
}
