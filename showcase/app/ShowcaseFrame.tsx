import {ThemeProvider} from '@app/kits/common/theme'
import {LProvider} from '@app/kits/lkit/LProvider'
import {appTheme} from '@app/kits/showcase/appTheme'
import {useKeyboardDirection} from '@app/runtime/phone/useKeyboardDirection'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {ReactNode} from 'react'
import {dispatch, useApp} from '../core/appModel'

/** Wraps all screens in the theme providers. */
export function ShowcaseFrame({children}: {children: ReactNode}) {
  const {colors} = usePluginTheme()
  const theme = useApp(app => app.theme)
  useKeyboardDirection(isRTLOfKeyboardLanguage => dispatch.app.update({isRTLOfKeyboardLanguage}))
  return (
    <ThemeProvider theme={appTheme[theme]}>
      <LProvider theme={{...colors, themeColor: '#f18d00'}}>{children}</LProvider>
    </ThemeProvider>
  )
}
