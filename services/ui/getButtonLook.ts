import type {ColorTokens} from '@app/runtime/theme/getColors'
import {lighten} from '@app/ui/lighten'
import type {ButtonLook} from '@app/ui/SheetButton'

export type ButtonType = 'primary' | 'default' | 'ghost' | 'error' | 'errorGhost' | 'transparent' | 'cancelDefault'
export type ButtonSize = 'large' | 'small' | 'tiny'

interface ButtonColors {
  fill?: string
  border?: string
  text: string
  fontWeight?: '400' | '700'
}

const getFilledColors = (fill: string, text: string): ButtonColors => ({fill, text})
const getOutlinedColors = (color: string): ButtonColors => ({border: color, text: color, fontWeight: '400'})

const colorsByType: Record<ButtonType, (colors: ColorTokens, disabled: boolean) => ButtonColors> = {
  // Labels on a colored background use `c107`, which is white in dark mode, too.
  primary: ({c10, c107}, disabled) => getFilledColors(disabled ? lighten(c10, 30) : c10, c107),
  error: ({c30, c107}, disabled) => getFilledColors(disabled ? lighten(c30, 30) : c30, c107),
  ghost: ({c10}, disabled) => getOutlinedColors(disabled ? lighten(c10, 30) : c10),
  errorGhost: ({c30}, disabled) => getOutlinedColors(disabled ? lighten(c30, 30) : c30),
  // "4D" is an opacity of 30%.
  default: ({c40, c52}, disabled) => ({
    border: disabled ? `${c52}4D` : c52,
    text: disabled ? c52 : c40,
    fontWeight: '400',
  }),
  transparent: ({c41}) => ({fill: 'transparent', border: 'transparent', text: c41, fontWeight: '400'}),
  cancelDefault: ({c41, c43, c52, c59}, disabled) => ({fill: disabled ? c59 : c43, border: c52, text: c41}),
}

interface ButtonState {
  type: ButtonType | (string & {})
  size: ButtonSize
  disabled: boolean
  colors: ColorTokens
}

/** Returns the colors and sizes of a button. An unknown type gets a plain background and a bold label. */
export function getButtonLook({type, size, disabled, colors}: ButtonState): ButtonLook {
  const buttonSize = size === 'tiny' ? {height: 20, radius: 10, fontSize: 11} : {height: 45, radius: 22.5, fontSize: 16}
  const buttonColors = isButtonType(type) ? colorsByType[type](colors, disabled) : undefined
  return {fill: colors.c43, text: colors.c40, fontWeight: '700', ...buttonSize, ...buttonColors}
}

const isButtonType = (type: string): type is ButtonType => Object.hasOwn(colorsByType, type)
