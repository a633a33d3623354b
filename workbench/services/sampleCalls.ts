import {createBridge} from '@app/runtime/bridge/hostBridge'
import {DEVELOPMENT_VERSION} from '@app/runtime/perf/PerformanceProfiler'
import {createServiceRequests} from '@app/services/base/createServiceRequests'
import type {LinkOpeners} from '@app/services/base/openUrl'

const bridge = createBridge({style: 'uri'})

export const {Post} = createServiceRequests({
  plugin: {name: 'serviceSample', version: DEVELOPMENT_VERSION},
  sourceType: 'vh',
  signOut: () => bridge('common/logout'),
})

export const linkOpeners: LinkOpeners = {
  postNative: path => bridge(path),
  openWebContainer: page => bridge('common/webview', page),
}
