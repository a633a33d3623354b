import {languages} from '../i18n/languages'

/** The locale that the service cloud knows for the phone's language tag, such as "pt-PT". */
export function overseaLocale(language = 'en'): string {
  if (language.startsWith('zh')) return /^zh[-_]cn$/i.test(language) ? 'zh_CN' : 'zh_TW'
  return languages[language.slice(0, 2)] ?? 'en_US'
}

export const mainlandLocale = (language = 'zh'): string => (/^en/i.test(language) ? 'en_US' : 'zh_CN')
