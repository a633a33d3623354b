import {edition} from '@app/runtime/edition/edition'

export const tintColor = edition.config.themeColor
