import {PluginThemeContext} from '@app/runtime/theme/usePluginTheme'
import {createThemeTools} from '../common/createThemeTools'

export const {ThemeProvider, useTheme, withTheme} = createThemeTools(PluginThemeContext)
