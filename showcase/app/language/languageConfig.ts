interface LanguageConfig {
  DefaultLanguage: string
  /** "on" to look for newer translations than the bundled ones. */
  LanguageUnpack: 'on' | 'off'
  /** Prefix for the names of the cached translation files. */
  Project: string
  /** Download URL of each language's translations. */
  languageDownloadList: readonly {language: string; downloadUrl: string}[]
}

export const languageConfig: LanguageConfig = {
  DefaultLanguage: 'en',
  LanguageUnpack: 'off',
  Project: 'RivuzizIrezez',
  languageDownloadList: [],
}
