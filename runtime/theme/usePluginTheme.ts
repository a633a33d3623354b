import {createContext, useContext} from 'react'
import {type ColorTokens, getColors} from './getColors'

export interface PluginTheme {
  darkMode: boolean
  colors: ColorTokens
  /** Whether the app's language is written from right to left. */
  isRTL: boolean
}

/** Provided by `PluginRoot`. */
export const PluginThemeContext = createContext<PluginTheme>({
  darkMode: false,
  colors: getColors(),
  isRTL: false,
})

export const usePluginTheme = (): PluginTheme => useContext(PluginThemeContext)
