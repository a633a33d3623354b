import {createBridge} from '@app/runtime/bridge/hostBridge'
import type {FailureViewProps} from '@app/runtime/errors/ErrorBoundary'
import {DEVELOPMENT_VERSION} from '@app/runtime/perf/PerformanceProfiler'
import {definePlugin, toSameNameRoutes} from '@app/runtime/plugin/definePlugin'
import type {RouteTable} from '@app/runtime/plugin/types'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FailureView} from '@app/ui/FailureView'
import {GalleryList} from './GalleryList'
import {galleries} from './galleries'
import {kitTexts} from './kitTexts'

const routes: RouteTable = {Kits: async () => GalleryList, ...galleries}

function Failure(props: FailureViewProps) {
  const {c54, c40, c10, c107} = usePluginTheme().colors
  return (
    <FailureView
      {...props}
      texts={{message: 'This gallery failed to render. See the log for details.', retry: 'Retry', close: 'Close'}}
      colors={{background: c54, text: c40, brand: c10, onBrand: c107}}
    />
  )
}

definePlugin({
  moduleKey: 'workbench',
  bundle: {name: 'workbench', version: DEVELOPMENT_VERSION},
  components: toSameNameRoutes(['Kits']),
  routes,
  launchIn: 'route',
  store: createPluginStore({}),
  // Without `emptyIsText`, keys would be shown in place of the showcase's empty translations.
  texts: {tables: kitTexts, emptyIsText: true},
  theme: {mode: 'host'},
  prepare: async ({params}) =>
    typeof params.kit === 'string' && params.kit in routes ? {route: params.kit} : undefined,
  exit: containerKey => createBridge({style: 'component'})('rn/exitApp', {containerKey}),
  failure: Failure,
})
