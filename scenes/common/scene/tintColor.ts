import {edition} from '@app/runtime/edition/edition'

/** Brand color for elements that look the same in light and dark mode. */
export const tintColor = edition.config.themeColor
