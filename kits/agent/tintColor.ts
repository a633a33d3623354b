import {edition} from '@app/runtime/edition'

export const tintColor = edition.config.themeColor
