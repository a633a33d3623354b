const supported = new Set(
  (
    'ar bg cs da de en es fi fr in hu it ja ko nl pl ro ru sk sr sv th tr uk vi zh_CN zh_TW pt pt_BR id bn he et ' +
    'lt lv'
  ).split(' '),
)

function supportedCode(code: string): string | undefined {
  const [language = '', region] = code.replace('-', '_').split('_')
  const spoken = language.toLowerCase()
  const regional = region ? `${spoken}_${region.toUpperCase()}` : ''
  if (supported.has(regional)) return regional
  if (spoken === 'zh') return 'zh_TW'
  return supported.has(spoken) ? spoken : undefined
}

/** The language to show for one that the host reports. */
export const appLangaugeToLanguageForScripts = (code = '', fallback = 'en'): string => supportedCode(code) ?? fallback

/** The code under which a table of texts is filed; nothing without a key. */
export const resourceLangaugeToLanguageForScripts = (key = ''): string | undefined =>
  key ? (supportedCode(key) ?? key) : undefined
