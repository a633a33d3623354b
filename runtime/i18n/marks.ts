import {translation} from './translation'

interface Marks {
  /** Between two words or sentences. */
  blank: string
  /** These two lead on, and hold the blank that may follow them. */
  colon: string
  comma: string
  stop: string
  exclamation: string
}

const usual: Marks = {blank: ' ', colon: ': ', comma: ', ', stop: '.', exclamation: '!'}
const wide: Marks = {blank: '', colon: '：', comma: '，', stop: '。', exclamation: '！'}
const own: Record<string, Marks> = {
  ar: {...usual, comma: '، '},
  fr: {...usual, colon: '\u00a0: ', exclamation: '\u00a0!'},
  ja: {...wide, comma: '、'},
  th: {...usual, comma: ' ', stop: ''},
  zh: wide,
}

/** What the language that shows writes between or behind texts that a screen puts together. */
export const marks = (): Marks => own[translation.language?.slice(0, 2)] ?? usual
