import {translation} from './translation'

/** Whether the texts that show are written from right to left. A phone's own language may have none. */
export const isRightToLeft = (): boolean => translation.dir() === 'rtl'
