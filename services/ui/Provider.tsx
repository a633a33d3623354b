import type {ColorTokens} from '@app/runtime/theme/getColors'
import {PluginThemeContext, usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'

/** Overrides the theme colors for the controls inside it. A plug-in's root doesn't need it. */
export function Provider({colors, children}: {colors: ColorTokens; children: ReactNode}) {
  const theme = usePluginTheme()
  return <PluginThemeContext value={{...theme, colors}}>{children}</PluginThemeContext>
}
