const languagesWithoutRegion = new Set(
  'ar bg cs da de en es et fi fr he hu id in it ja ko lt lv nl pl pt ro ru sk sr sv th tr ua uk vi'.split(' '),
)

/**
 * Converts the host's language code, such as "en-US", to the one that the server expects, such as "en". Unlisted
 * languages keep their region.
 */
export function handleLanguage(code: string | undefined): string | undefined {
  if (!code) return undefined
  const underscored = code.replace('-', '_')
  if (underscored === 'pt_BR' || underscored === 'zh_CN') return underscored
  const [language = ''] = underscored.split('_')
  if (language === 'zh') return 'zh_TW'
  return languagesWithoutRegion.has(language) ? language : underscored
}
