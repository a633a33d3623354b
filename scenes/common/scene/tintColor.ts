import {edition} from '@app/runtime/edition/edition'

/** The brand's colour where it stays the same in light and dark. */
export const tintColor = edition.config.themeColor
