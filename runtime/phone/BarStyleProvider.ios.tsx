import {createContext, use} from 'react'
import {InnerScreen, ScreenContext, type ScreenProps} from 'react-native-screens'
import type {BarStyleProviderProps} from './StatusBar'

const BarStyleContext = createContext<BarStyleProviderProps['barStyle']>('dark-content')

/** Native screen of a navigator. iOS asks the screen in front for the text color of the status bar. */
function StyledScreen(props: ScreenProps) {
  const barStyle = use(BarStyleContext)
  return <InnerScreen {...props} statusBarStyle={barStyle === 'dark-content' ? 'dark' : 'light'} />
}

/**
 * Sets the text color of the phone's status bar for the page inside. React Native's own function has no effect in apps
 * whose native pages set the color, too.
 */
export const BarStyleProvider = ({barStyle, children}: BarStyleProviderProps) => (
  <BarStyleContext value={barStyle}>
    <ScreenContext value={StyledScreen as typeof InnerScreen}>{children}</ScreenContext>
  </BarStyleContext>
)
