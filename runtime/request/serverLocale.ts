const locales = new Map(
  (
    'ar_EG bg_BG cs_CZ da_DK de_DE en_US es_ES fi_FI fr_FR id_ID hu_HU it_IT ja_JP ko_KR nl_NL pl_PL ro_RO ru_RU ' +
    'sk_SK sr_RS sv_SE th_TH tr_TR uk_UA vi_VN pt_BR'
  )
    .split(' ')
    .map(locale => [locale.slice(0, 2), locale]),
)
// Phones still say these for Indonesian and Hebrew.
locales.set('in', 'id_ID').set('iw', 'he_IL')

/** The locale that the service cloud knows for the phone's language tag, such as "pt-PT". */
export function overseaLocale(language = 'en'): string {
  if (language.startsWith('zh')) return /^zh[-_]cn$/i.test(language) ? 'zh_CN' : 'zh_TW'
  return locales.get(language.slice(0, 2)) ?? 'en_US'
}

export const mainlandLocale = (language = 'zh'): string => (/^en/i.test(language) ? 'en_US' : 'zh_CN')
