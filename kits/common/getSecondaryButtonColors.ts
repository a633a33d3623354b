import {isMainland} from '@app/runtime/edition/edition'
import type {ColorTokens} from '@app/runtime/theme/getColors'

export const getSecondaryButtonColors = (colors: ColorTokens) => ({
  fill: colors.c43,
  ...(isMainland() ? {border: colors.c52, text: colors.c41} : {border: colors.c42, text: colors.c40}),
})
