import {setAriaLabels} from '@app/ui/ariaLabels'
import {isMainland} from '../edition/edition'
import {reportError} from '../errors/reportError'
import {appLangaugeToLanguageForScripts, resourceLangaugeToLanguageForScripts} from './languageCodes'
import {translation} from './translation'

/** Translations by namespace and key. */
export type TranslationTable = Record<string, Record<string, string>>

export interface I18nConfig {
  /** Functions that load the translations, by locale. Only the current language and the fallback are loaded. */
  tables: Record<string, () => Promise<TranslationTable>>
  /**
   * Language that replaces missing translations. Defaults to 'en' or, in the mainland edition, 'zh_CN'. If it isn't set
   * there, only Chinese and English are supported.
   */
  fallback?: string
  /** Whether to show empty translations. By default, the fallback language replaces them. */
  emptyIsText?: boolean
  /** Whether to write missing translations to the error log. */
  reportMissing?: boolean
}

let initialized: {texts: I18nConfig; done: Promise<void>} | undefined

/**
 * Loads the translations for the host's language, or for the edition's default language until that is known. All
 * containers in a JavaScript context share the translations, so a later one can only switch the language.
 */
export async function initI18n(texts: I18nConfig, appLanguage?: string): Promise<void> {
  const isBilingual = isMainland() && !texts.fallback
  const defaultLanguage = isMainland() ? 'zh_CN' : 'en'
  const fallback = texts.fallback ?? defaultLanguage
  const chosen = appLangaugeToLanguageForScripts(appLanguage || defaultLanguage, fallback)
  const language = isBilingual && chosen !== 'en' ? fallback : chosen
  if (initialized?.texts !== texts) initialized = {texts, done: start(texts, language, fallback)}
  try {
    await initialized.done
  } catch (failure) {
    initialized = undefined
    throw failure
  }
  if (appLanguage && translation.language !== language) {
    for (const [namespace, entries] of Object.entries(await load(texts, language)))
      translation.addResourceBundle(language, namespace, entries, false, true, {skipCopy: true})
    await translation.changeLanguage(language)
  }
  const [labels, fallbackLabels] = [translation.language, fallback].map(each =>
    translation.getResourceBundle(each, 'labels'),
  )
  setAriaLabels(labels ?? fallbackLabels ?? {})
}

async function start(texts: I18nConfig, language: string, fallback: string): Promise<void> {
  const [languageTable, fallbackTable] = await Promise.all([
    load(texts, language),
    language !== fallback ? load(texts, fallback) : {},
  ])
  await translation.init({
    lng: language,
    fallbackLng: fallback,
    load: 'currentOnly',
    resources: {[fallback]: fallbackTable, [language]: languageTable},
    keySeparator: false,
    interpolation: {escapeValue: false},
    returnEmptyString: texts.emptyIsText ?? false,
    saveMissing: texts.reportMissing ?? __DEV__,
    missingKeyHandler(_languages, namespace, key) {
      if (texts.reportMissing) reportError({type: 'i18n less key', key, namespace})
      else console.warn(`Missing translation: ${key} in ${namespace}`)
    },
  })
}

/** Loads and merges all tables for a language. Later tables take precedence. */
async function load({tables}: I18nConfig, language: string): Promise<TranslationTable> {
  const matchingTables = Object.entries(tables).filter(
    ([key]) => resourceLangaugeToLanguageForScripts(key) === language,
  )
  const merged: TranslationTable = {}
  for (const table of await Promise.all(matchingTables.map(([, read]) => read())))
    for (const [namespace, entries] of Object.entries(table)) merged[namespace] = {...merged[namespace], ...entries}
  return merged
}
