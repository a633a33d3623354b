import {isMainland} from '@app/runtime/edition/edition'
import type {ColorTokens} from '@app/runtime/theme/getColors'

export const getSecondaryButtonColors = ({c40, c41, c42, c43, c52}: ColorTokens) =>
  isMainland() ? {fill: c43, border: c52, text: c41} : {fill: c43, border: c42, text: c40}
