import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {createContext, type ReactNode, use} from 'react'

/** Color tokens and, in some plug-ins, the brand color `themeColor`. */
export type LTheme = ColorTokens & {themeColor?: string}

export const LThemeContext = createContext<LTheme | undefined>(undefined)

/** Returns the theme of the nearest `LProvider`, or the plug-in's own colors without one. */
export function useLTheme(): LTheme {
  const {colors} = usePluginTheme()
  return use(LThemeContext) ?? colors
}

export interface LProviderProps {
  theme?: LTheme | undefined
  children?: ReactNode
}

export const LProvider = ({theme, children}: LProviderProps) => <LThemeContext value={theme}>{children}</LThemeContext>
