import {type ComponentType, type Context, type ReactNode, use} from 'react'

/** Creates a kit's theme hook, provider and higher-order component from its theme context. */
export function createThemeTools<Theme>(ThemeContext: Context<Theme>) {
  const useTheme = (): Theme => use(ThemeContext)

  const ThemeProvider = ({theme, children}: {theme: Theme; children?: ReactNode}) => (
    <ThemeContext value={theme}>{children}</ThemeContext>
  )

  /** Wraps a component so that it receives the current theme as its `theme` prop. */
  function withTheme<Props extends object>(Component: ComponentType<Props & {theme: Theme}>): ComponentType<Props> {
    return function Themed(props: Props) {
      const theme = useTheme()
      return <Component {...props} theme={theme} />
    }
  }

  return {useTheme, ThemeProvider, withTheme}
}
