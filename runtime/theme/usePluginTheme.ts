import {createContext, useContext} from 'react'
import {type ColorTokens, getColors} from './getColors'

export interface PluginTheme {
  darkMode: boolean
  colors: ColorTokens
}

/** Provided by the plug-in's root. */
export const PluginThemeContext = createContext<PluginTheme>({darkMode: false, colors: getColors('light')})

export const usePluginTheme = (): PluginTheme => useContext(PluginThemeContext)
