import {useEffect, useEffectEvent, useState} from 'react'
import {onHostEvent, readPayload} from '../bridge/hostEvents'
import {getApplicationInfo} from '../phone/applicationInfo'
import {type ColorOptions, type ColorTokens, getColors, type ThemeColor} from './getColors'

export interface UseColorsOptions extends ColorOptions {
  /** The mode until the host answers, and where it can't tell. */
  defaultMode?: string
  /** Wins over the host, whatever it says or announces. */
  forceMode?: string
}

export interface Colors {
  colors: ColorTokens
  /** 'light' or 'dark'. */
  darkMode: string
  setDarkMode(mode: string): void
  setThemeColor(themeColor: ThemeColor): void
}

/** The colours in the host's mode, which they follow as it changes. */
export function useColors(mainland: boolean, options: UseColorsOptions = {}): Colors {
  const {defaultMode, forceMode, isKV, themeColor} = options
  const [darkMode, setDarkMode] = useState(defaultMode || 'light')
  const [ownThemeColor, setThemeColor] = useState<ThemeColor>()

  const followHost = useEffectEvent((hostMode: string | undefined) => {
    const isForced = forceMode === 'light' || forceMode === 'dark'
    setDarkMode(isForced ? forceMode : hostMode || defaultMode || 'light')
  })
  const hearNotice = useEffectEvent((payload: unknown) => {
    const mode = announcedMode(payload)
    if (mode) followHost(mode)
  })
  useEffect(() => {
    let isOver = false
    let notices: {remove(): void} | undefined
    const learn = (hostMode: string | undefined) => {
      if (isOver) return
      followHost(hostMode)
      // A host that names no mode has none to announce.
      if (hostMode) notices = onHostEvent('NATIVE_NOTICE', payload => hearNotice(payload))
    }
    getApplicationInfo(mainland).then(
      info => learn(info.darkMode),
      () => learn(undefined),
    )
    return () => {
      isOver = true
      notices?.remove()
    }
  }, [mainland])

  return {
    colors: getColors(darkMode, {isKV, themeColor: ownThemeColor ?? themeColor}),
    darkMode,
    setDarkMode,
    setThemeColor,
  }
}

function announcedMode(payload: unknown): string | undefined {
  const {action, userInfo} = readPayload(payload) as {action?: string; userInfo?: {darkMode?: string}}
  return action === 'darkMode' ? userInfo?.darkMode : undefined
}
