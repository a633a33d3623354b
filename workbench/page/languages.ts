const codes =
  'en-US zh-CN zh-TW ar-EG bg-BG bn-BD cs-CZ da-DK de-DE es-ES et-EE fi-FI fr-FR he-IL hu-HU id-ID it-IT ja-JP ko-KR ' +
  'lt-LT lv-LV nl-NL pl-PL pt-BR pt-PT ro-RO ru-RU sk-SK sr-RS sv-SE th-TH tr-TR uk-UA vi-VN'

const names = new Intl.DisplayNames('en', {type: 'language'})

/** Names of the languages that the phone can be set to, keyed by language tag. */
export const languages: Record<string, string> = Object.fromEntries(
  codes.split(' ').map(code => [code, names.of(code) ?? code]),
)
