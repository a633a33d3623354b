import {useEffect, useEffectEvent, useState} from 'react'
import {onHostEvent, parseHostPayload} from '../bridge/hostEvents'
import {getApplicationInfo} from '../phone/applicationInfo'
import {type ColorOptions, type ColorTokens, getColors, type ThemeColor} from './getColors'

export interface UseColorsOptions extends ColorOptions {
  /** 'light' or 'dark'. Used until the host responds, or if the host doesn't report a mode. */
  defaultMode?: string
  /**
   * 'light' or 'dark' to override the host's mode, including later changes. Set `defaultMode` as well, because this one
   * applies only once the host has responded.
   */
  forceMode?: string
}

export interface Colors {
  colors: ColorTokens
  /** Current mode, 'light' or 'dark'. The host uses the same name for it. */
  darkMode: string
  setDarkMode(mode: string): void
  setThemeColor(themeColor: ThemeColor): void
}

/** Returns the colors for the host's mode and updates them when it changes. */
export function useColors(mainland: boolean, options: UseColorsOptions = {}): Colors {
  const {defaultMode, forceMode, isKV, themeColor} = options
  const [mode, setMode] = useState(defaultMode || 'light')
  const [ownThemeColor, setThemeColor] = useState<ThemeColor>()

  const followHost = useEffectEvent((hostMode: string | undefined) => {
    if (forceMode === 'light' || forceMode === 'dark') setMode(forceMode)
    else setMode(hostMode || defaultMode || 'light')
  })
  const handleHostEvent = useEffectEvent((payload: unknown) => {
    const newMode = parseDarkModeEvent(payload)
    if (newMode) followHost(newMode)
  })
  useEffect(() => {
    let hasUnmounted = false
    let subscription: {remove(): void} | undefined
    const applyHostMode = (hostMode: string | undefined) => {
      if (hasUnmounted) return
      followHost(hostMode)
      // Listen for changes only if the host reports a mode. Other hosts don't announce changes.
      if (hostMode) subscription = onHostEvent('NATIVE_NOTICE', payload => handleHostEvent(payload))
    }
    getApplicationInfo(mainland).then(
      info => applyHostMode(info.darkMode),
      () => applyHostMode(undefined),
    )
    return () => {
      hasUnmounted = true
      subscription?.remove()
    }
  }, [mainland])

  return {
    colors: getColors(mode, {isKV, themeColor: ownThemeColor ?? themeColor}),
    darkMode: mode,
    setDarkMode: setMode,
    setThemeColor,
  }
}

function parseDarkModeEvent(payload: unknown): string | undefined {
  const {action, userInfo} = parseHostPayload(payload) as {action?: string; userInfo?: {darkMode?: string}}
  return action === 'darkMode' ? userInfo?.darkMode : undefined
}
