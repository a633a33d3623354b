import {translation} from './translation'

interface Marks {
  /** Separates words and sentences. */
  blank: string
  /** Punctuation within a sentence, including the space that may follow. `listComma` separates names. */
  colon: string
  comma: string
  listComma: string
  stop: string
  exclamation: string
  /** Whether punctuation and brackets are as wide as a Chinese character. */
  isWide: boolean
}

const usual: Marks = {blank: ' ', colon: ': ', comma: ', ', listComma: ', ', stop: '.', exclamation: '!', isWide: false}
const wide: Marks = {blank: '', colon: '：', comma: '，', listComma: '、', stop: '。', exclamation: '！', isWide: true}
const own: Record<string, Marks> = {
  ar: {...usual, comma: '، ', listComma: '، '},
  fr: {...usual, colon: '\u00a0: ', exclamation: '\u00a0!'},
  ja: {...wide, comma: '、'},
  th: {...usual, comma: ' ', stop: ''},
  zh: wide,
}

/** Returns the punctuation of the current language, for texts that a screen puts together from several parts. */
export const marks = (): Marks => own[translation.language?.slice(0, 2)] ?? usual
