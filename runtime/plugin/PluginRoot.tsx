import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {isMainland} from '../edition'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {PerformanceProfiler} from '../perf/PerformanceProfiler'
import {useColors} from '../theme/useColors'
import {PluginThemeContext} from '../theme/usePluginTheme'
import {CrashContext} from './CrashContext'
import {PluginNavigator} from './PluginNavigator'
import type {HostProps, PluginDeclaration} from './types'
import {useStart} from './useStart'

export interface PluginRootProps {
  declaration: PluginDeclaration
  /** The registered name that the host opened. */
  component: string
  hostProps: HostProps
}

export function PluginRoot({declaration, component, hostProps}: PluginRootProps) {
  const {moduleKey, bundle, components, store, theme, renderRecord, exit, frame: Frame} = declaration
  const first = components[component] ?? component
  const isEmbedded = typeof first !== 'string'
  const route = isEmbedded ? first.route : first
  const Failure = isEmbedded ? undefined : declaration.failure

  const {start, retry} = useStart(declaration, route, hostProps)
  const {colors, darkMode} = useColors(isMainland(), {
    defaultMode: theme.mode === 'light' ? 'light' : hostProps.ext_dark_mode,
    forceMode: theme.mode === 'light' ? 'light' : undefined,
    isKV: theme.partner,
    themeColor: theme.themeColor,
  })
  const background = isEmbedded ? 'transparent' : colors[theme.background ?? 'c54']
  const pluginTheme = {darkMode: darkMode === 'dark', colors, isRTL: start.step === 'ready' && start.isRTL}
  const crash = {
    module: bundle.name,
    version: bundle.version,
    isMainLand: isMainland(),
    failure: Failure,
    onClose: () => void exit(),
  }
  const navigator = start.step === 'ready' && (
    <PluginNavigator
      declaration={declaration}
      route={declaration.resolveRoute?.(route, start.launch) ?? route}
      launch={start.launch}
      background={background}
    />
  )
  return (
    <PerformanceProfiler
      enable={Boolean(renderRecord) && !isEmbedded}
      form={renderRecord?.form}
      module={renderRecord?.module ?? moduleKey}
      bundleVersion={bundle.version}
      sourceType="app"
      isMainLand={isMainland()}
      containerInitProps={hostProps}
    >
      <GestureHandlerRootView style={[styles.root, !navigator && {backgroundColor: background}]}>
        <Provider store={store.store}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <PluginThemeContext value={pluginTheme}>
              <CrashContext value={crash}>
                <ErrorBoundary {...crash}>
                  {start.step === 'failed' && Failure && <Failure onRetry={retry} onClose={crash.onClose} />}
                  {navigator && (Frame ? <Frame>{navigator}</Frame> : navigator)}
                </ErrorBoundary>
              </CrashContext>
            </PluginThemeContext>
          </SafeAreaProvider>
        </Provider>
      </GestureHandlerRootView>
    </PerformanceProfiler>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
