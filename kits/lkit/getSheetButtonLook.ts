import type {ColorTokens} from '@app/runtime/theme/getColors'
import type {ButtonLook} from '@app/ui/SheetButton'

export type SheetButtonKind = 'primary' | 'plain' | 'warn' | 'danger' | (string & {})

const pill = {height: 45, radius: 45, fontSize: 16}

/** Returns the style of a button in a sheet or dialog. An unknown kind has neither a fill nor a border. */
export function getSheetButtonLook(
  kind: SheetButtonKind,
  {c30, c40, c43, c52, c107}: ColorTokens,
  themeColor: string,
): ButtonLook {
  switch (kind) {
    case 'primary':
      return {...pill, fill: themeColor, text: c107, fontWeight: '700'}
    case 'danger':
      return {...pill, fill: c30, text: c107, fontWeight: '700'}
    case 'plain':
      return {...pill, fill: c43, border: c52, text: c40, fontWeight: '500'}
    case 'warn':
      return {...pill, fill: c43, border: c52, text: c30, fontWeight: '500'}
    default:
      return {...pill, text: c40}
  }
}
