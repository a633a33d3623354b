import {translation} from './translation'

interface Punctuation {
  /** Separates words and sentences. */
  blank: string
  /** Includes any spaces around it, as do the commas. */
  colon: string
  comma: string
  listComma: string
  /** Doesn't include the space after it, and neither does `exclamation`. */
  stop: string
  exclamation: string
  /** Whether to use full-width punctuation and brackets. */
  isWide: boolean
}

const defaultPunctuation: Punctuation = {
  blank: ' ',
  colon: ': ',
  comma: ', ',
  listComma: ', ',
  stop: '.',
  exclamation: '!',
  isWide: false,
}
const widePunctuation: Punctuation = {
  blank: '',
  colon: '：',
  comma: '，',
  listComma: '、',
  stop: '。',
  exclamation: '！',
  isWide: true,
}
const punctuationByLanguage: Record<string, Punctuation> = {
  ar: {...defaultPunctuation, comma: '، ', listComma: '، '},
  fr: {...defaultPunctuation, colon: '\u00a0: ', exclamation: '\u00a0!'},
  ja: {...widePunctuation, comma: '、'},
  th: {...defaultPunctuation, comma: ' ', stop: ''},
  zh: widePunctuation,
}

/** Returns the punctuation of the current language, for texts assembled from several parts. */
export const getPunctuation = (): Punctuation =>
  punctuationByLanguage[translation.language?.slice(0, 2)] ?? defaultPunctuation
