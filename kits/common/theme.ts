import {createContext} from 'react'
import {type AppTheme, appTheme} from './appTheme'
import {createThemeTools} from './createThemeTools'

export const {
  useTheme: useAppTheme,
  ThemeProvider,
  withTheme,
} = createThemeTools(createContext<AppTheme>(appTheme.yellow))
