import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ToastHost} from '@app/ui/ToastHost'
import {createContext, type ReactNode, use} from 'react'
import {LPortal, LPortalHost} from './LPortal'

/** Colour tokens, and in some plug-ins the brand's `themeColor`. */
export type LTheme = Readonly<Record<string, string>>

export const LThemeContext = createContext<LTheme | undefined>(undefined)

/** The provider's theme; without one the plug-in's own colours. */
export function useLTheme(): ColorTokens & {themeColor?: string} {
  const {colors} = usePluginTheme()
  return (use(LThemeContext) as ColorTokens | undefined) ?? colors
}

export interface LProviderProps {
  theme?: LTheme | undefined
  /** Whose portal layer is drawn above the children. */
  moduleKey?: string | undefined
  children?: ReactNode
}

export function LProvider({theme, moduleKey = LPortal.moduleKey, children}: LProviderProps) {
  return (
    <LThemeContext value={theme}>
      {children}
      <LPortalHost moduleKey={moduleKey} />
      <ToastHost />
    </LThemeContext>
  )
}
