import {createBridge} from '@app/runtime/bridge/hostBridge'
import {DEVELOPMENT_VERSION} from '@app/runtime/perf/PerformanceProfiler'
import {definePlugin} from '@app/runtime/plugin/definePlugin'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {serviceTheme} from '@app/services/base/serviceTheme'
import {ServiceFailure} from '@app/services/ui/ServiceFailure'
import {serviceTables} from '@app/texts/services/tables'
import {ServiceSample} from './ServiceSample'
import {ServiceSampleEmbeddedView} from './ServiceSampleEmbeddedView'

// Sample plug-in for what all service plug-ins share: the sign-in gate, requests, images and links.
definePlugin({
  moduleKey: 'serviceSample',
  bundle: {name: 'serviceSample', version: DEVELOPMENT_VERSION},
  components: {
    ServiceSample: 'ServiceSample',
    ServiceSampleEmbeddedView: {route: 'ServiceSampleEmbeddedView', kind: 'embedded'},
  },
  routes: {ServiceSample: async () => ServiceSample, ServiceSampleEmbeddedView: async () => ServiceSampleEmbeddedView},
  launchIn: 'route',
  store: createPluginStore({}),
  texts: {tables: serviceTables},
  theme: serviceTheme,
  signInGate: true,
  exit: containerKey => createBridge({style: 'component'})('common/exitRnContainer', {containerKey}),
  failure: ServiceFailure,
})
