import {PluginThemeContext} from '@app/runtime/theme/usePluginTheme'
import {createThemeTools} from '../scene/createThemeTools'

export const {ThemeProvider, useTheme, withTheme} = createThemeTools(PluginThemeContext)
