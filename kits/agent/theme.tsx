import {type PluginTheme, PluginThemeContext, usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ComponentType, ReactNode} from 'react'

export const useTheme = usePluginTheme

export const ThemeProvider = ({theme, children}: {theme: PluginTheme; children?: ReactNode}) => (
  <PluginThemeContext value={theme}>{children}</PluginThemeContext>
)

/** The component with the current theme as its `theme`. */
export const withTheme =
  <Props extends object>(Component: ComponentType<Props & {theme: PluginTheme}>): ComponentType<Props> =>
  props => <Themed Component={Component} {...props} />

const Themed = <Props extends object>({
  Component,
  ...props
}: {Component: ComponentType<Props & {theme: PluginTheme}>} & Props) => (
  <Component {...(props as unknown as Props)} theme={useTheme()} />
)
