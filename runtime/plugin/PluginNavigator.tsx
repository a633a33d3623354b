import {DefaultTheme, NavigationContainer} from '@react-navigation/native'
import {createStackNavigator, TransitionPresets} from '@react-navigation/stack'
import {usePluginTheme} from '../theme/usePluginTheme'
import {LazyScreen} from './LazyScreen'
import type {Launch, PluginDeclaration} from './types'

const Stack = createStackNavigator()

export interface PluginNavigatorProps {
  declaration: PluginDeclaration
  route: string
  launch: Launch
  background: string
}

/** The one stack that holds every screen. Each draws its own header. */
export function PluginNavigator({declaration, route, launch, background}: PluginNavigatorProps) {
  const {routes, moduleKey, screenModule = moduleKey, bundle, launchIn, passOn = [], theme} = declaration
  const {darkMode, colors, isRTL} = usePluginTheme()
  const common = {
    module: screenModule,
    analysis_moduleVersion: bundle.version,
    ...Object.fromEntries(passOn.map(field => [field, launch.params[field]])),
  }
  const first = {name: route, params: launchIn === 'route' ? launch.params : undefined}
  return (
    <NavigationContainer
      documentTitle={{enabled: false}}
      initialState={{routes: [first]}}
      theme={{
        fonts: DefaultTheme.fonts,
        dark: darkMode,
        colors: {
          primary: colors.c10,
          background,
          card: colors.c43,
          text: colors.c40,
          border: colors.c53,
          notification: colors.c30,
        },
      }}
    >
      <Stack.Navigator
        screenOptions={{
          ...TransitionPresets.SlideFromRightIOS,
          headerShown: false,
          // In a browser a page would else grow past the screen, and nothing in it would scroll.
          cardStyle: {flex: 1},
          gestureEnabled: true,
          gestureDirection: theme.rtlGesture && isRTL ? 'horizontal-inverted' : 'horizontal',
        }}
      >
        {Object.entries(routes).map(([name, load]) => (
          <Stack.Screen key={name} name={name} initialParams={common}>
            {props => <LazyScreen load={load} {...props} />}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}
