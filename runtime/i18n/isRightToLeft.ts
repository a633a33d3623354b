import {translation} from './translation'

/** Whether a language, such as "ar-EG", is written from right to left. */
export const isRightToLeft = (language: string): boolean => translation.dir(language.split(/[-_]/)[0]) === 'rtl'
