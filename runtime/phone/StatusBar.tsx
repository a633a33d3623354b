import {useIsScreenCovered} from '@app/ui/useIsScreenCovered'
import {createContext, type Dispatch, type ReactNode, type SetStateAction, use, useEffect, useState} from 'react'
import {useRoot} from '../plugin/useRoot'
import {usePluginTheme} from '../theme/usePluginTheme'
import {BarStyleProvider} from './BarStyleProvider'

interface StatusBarProps {
  barStyle: 'light-content' | 'dark-content'
}

export interface BarStyleProviderProps extends StatusBarProps {
  /** Whether the page is in front. While something covers it, the status bar belongs to the host. */
  isShown: boolean
  children: ReactNode
}

/** Updates the list of `StatusBar` components on the visible screen of a root. */
const StatusBarContext = createContext<Dispatch<SetStateAction<readonly StatusBarProps[]>>>(() => {})

/**
 * Sets the text color of the status bar while its screen is visible. React Native's own component would make Android's
 * status bar black.
 */
export function StatusBar({barStyle}: StatusBarProps) {
  const setStatusBars = use(StatusBarContext)
  const isCovered = useIsScreenCovered()
  useEffect(() => {
    if (isCovered) return
    const own = {barStyle}
    setStatusBars(all => [...all, own])
    return () => setStatusBars(all => all.filter(other => other !== own))
  }, [barStyle, isCovered, setStatusBars])
  return null
}

/**
 * Applies the last `StatusBar` inside. Without one, the text color matches the plug-in's dark mode: by default, Android's
 * text is white, and that of iOS matches the phone's dark mode.
 */
export function StatusBarHost({isPage, children}: {isPage: boolean; children: ReactNode}) {
  const {isInFront} = useRoot()
  const {darkMode} = usePluginTheme()
  const [statusBars, setStatusBars] = useState<readonly StatusBarProps[]>([])
  const defaultStyle = darkMode ? 'light-content' : 'dark-content'
  return (
    <StatusBarContext value={setStatusBars}>
      <BarStyleProvider barStyle={statusBars.at(-1)?.barStyle ?? defaultStyle} isShown={isPage && isInFront}>
        {children}
      </BarStyleProvider>
    </StatusBarContext>
  )
}
