import {phoneOS} from '@app/runtime/phone/phone'

/** What pages keep free below their content for the bar with their buttons. */
export const bottomHeight = (): number => (phoneOS() === 'ios' ? 109 : 90)
