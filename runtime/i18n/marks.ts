import {translation} from './translation'

interface Marks {
  /** Between two words or sentences. */
  blank: string
  /** These lead on, and hold the blank that may follow them. `listComma` stands between names. */
  colon: string
  comma: string
  listComma: string
  stop: string
  exclamation: string
  /** They fill the square of a Chinese letter, and so do brackets. */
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

/** What the language that shows writes between or behind texts that a screen puts together. */
export const marks = (): Marks => own[translation.language?.slice(0, 2)] ?? usual
