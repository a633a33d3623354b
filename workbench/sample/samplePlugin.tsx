import {createBridge} from '@app/runtime/bridge/hostBridge'
import type {FailureViewProps} from '@app/runtime/errors/ErrorBoundary'
import {t} from '@app/runtime/i18n/t'
import {DEVELOPMENT_VERSION} from '@app/runtime/perf/PerformanceProfiler'
import {definePlugin} from '@app/runtime/plugin/definePlugin'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FailureView} from '@app/ui/FailureView'
import {SampleEmbeddedView} from './SampleEmbeddedView'
import {SamplePopup} from './SamplePopup'
import {SampleScreen} from './SampleScreen'
import {sampleTexts} from './sampleTexts'

const bridge = createBridge({style: 'component'})

function Failure(props: FailureViewProps) {
  const {c54, c40, c10, c107} = usePluginTheme().colors
  return (
    <FailureView
      {...props}
      texts={{message: t('failed'), retry: t('retry'), close: t('close')}}
      colors={{background: c54, text: c40, brand: c10, onBrand: c107}}
    />
  )
}

// Sample plug-in whose pages, embedded views and popups share one JS context.
definePlugin({
  moduleKey: 'sample',
  bundle: {name: 'sample', version: DEVELOPMENT_VERSION},
  components: {
    SamplePage: 'First',
    SampleEmbeddedView: {route: 'Strip', kind: 'embedded'},
    SamplePopup: {route: 'Popup', kind: 'popup'},
  },
  routes: {
    First: async () => SampleScreen,
    Second: async () => SampleScreen,
    Strip: async () => SampleEmbeddedView,
    Popup: async () => SamplePopup,
  },
  launchIn: 'route',
  passOn: ['name'],
  store: createPluginStore({}),
  texts: {tables: sampleTexts},
  theme: {mode: 'host'},
  exit: containerKey => bridge('rn/exitApp', {containerKey}),
  failure: Failure,
})
