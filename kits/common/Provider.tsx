import type {ReactNode} from 'react'
import {type AppTheme, appTheme} from './appTheme'
import {LocaleProvider} from './locale'
import {ThemeProvider} from './theme'

export interface ProviderProps {
  locale?: string
  theme?: AppTheme
  children?: ReactNode
}

/** Provides the kit's locale and theme to its children. */
export const Provider = ({locale, theme = appTheme.yellow, children}: ProviderProps) => (
  <ThemeProvider theme={theme}>
    <LocaleProvider value={locale}>{children}</LocaleProvider>
  </ThemeProvider>
)
