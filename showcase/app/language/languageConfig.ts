interface LanguageConfig {
  DefaultLanguage: string
  /** "on" looks for newer texts than the plug-in carries. */
  LanguageUnpack: 'on' | 'off'
  /** Names the files of those texts. */
  Project: string
  /** Where each language's texts lie. */
  languageDownloadList: readonly {language: string; downloadUrl: string}[]
}

export const languageConfig: LanguageConfig = {
  DefaultLanguage: 'en',
  LanguageUnpack: 'off',
  Project: 'RivuzizIrezez',
  languageDownloadList: [],
}
