const spoken = new Set(
  'ar bg cs da de en es fi fr he hu ina it ja ko nl pl pt ro ru sk sr sv th tr ua uk vi'.split(' '),
)

/** The agent's code for a language as the host names it, such as "pt-BR". One that it doesn't know stays. */
export function handleLanguage(code: string | undefined): string | undefined {
  if (!code) return undefined
  const underscored = code.replace('-', '_')
  const [language = ''] = underscored.split('_')
  if (language === 'zh') return underscored === 'zh_CN' ? 'zh_CN' : 'zh_TW'
  return spoken.has(language) ? language : underscored
}
