import {ToastHost} from '@app/ui/ToastHost'
import {createContext, type ReactNode, use} from 'react'
import {LPortal, LPortalHost} from './LPortal'

/** Colour tokens, and in some plug-ins the brand's `themeColor`. */
export type LTheme = Readonly<Record<string, string>>

const ThemeContext = createContext<LTheme>({})

export const useLTheme = (): LTheme => use(ThemeContext)

export interface LProviderProps {
  theme?: LTheme | undefined
  /** Whose portal layer is drawn above the children. */
  moduleKey?: string | undefined
  children?: ReactNode
}

export function LProvider({theme = {}, moduleKey = LPortal.moduleKey, children}: LProviderProps) {
  return (
    <ThemeContext value={theme}>
      {children}
      <LPortalHost moduleKey={moduleKey} />
      <ToastHost />
    </ThemeContext>
  )
}
