import type {ColorTokens} from '@app/runtime/theme/getColors'
import {PluginThemeContext, usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'

/** Overrides the plug-in's theme colors for the controls inside it. */
export function Provider({colors, children}: {colors: ColorTokens; children: ReactNode}) {
  const theme = usePluginTheme()
  return <PluginThemeContext value={{...theme, colors}}>{children}</PluginThemeContext>
}
