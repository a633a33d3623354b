import {createContext, useContext} from 'react'
import {type ColorTokens, getColors} from './getColors'

export interface PluginTheme {
  darkMode: boolean
  colors: ColorTokens
  /** The app's language is written from right to left. */
  isRTL: boolean
}

/** Provided by the plug-in's root. */
export const PluginThemeContext = createContext<PluginTheme>({
  darkMode: false,
  colors: getColors(),
  isRTL: false,
})

export const usePluginTheme = (): PluginTheme => useContext(PluginThemeContext)
