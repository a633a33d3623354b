import {createBridge} from '@app/runtime/bridge/hostBridge'
import {createServiceRequests} from '@app/services/base/createServiceRequests'
import type {LinkOpeners} from '@app/services/base/openUrl'

const bridge = createBridge({style: 'uri'})

export const {Post} = createServiceRequests({
  plugin: {name: 'serviceSample', version: 'commitid'},
  sourceType: 'vh',
  signOut: () => bridge('common/logout'),
})

export const linkOpeners: LinkOpeners = {
  postNative: path => bridge(path),
  openWebContainer: page => bridge('common/webview', page),
}
