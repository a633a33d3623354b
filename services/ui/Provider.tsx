import type {ColorTokens} from '@app/runtime/theme/getColors'
import {PluginThemeContext, usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'

/** Other colours for the controls that it holds; a plug-in's root needs none. */
export function Provider({colors, children}: {colors: ColorTokens; children: ReactNode}) {
  const theme = usePluginTheme()
  return <PluginThemeContext value={{...theme, colors}}>{children}</PluginThemeContext>
}
