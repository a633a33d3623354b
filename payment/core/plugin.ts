import type {PluginIdentity} from '@app/runtime/bridge/hostBridge'
import {reportingPlugin} from '@app/runtime/errors/reportingPlugin'

/** The plug-in that runs payments in this script context. Known once its root is made, so ask at each call. */
export function plugin(): PluginIdentity {
  const {module = '', version = ''} = reportingPlugin()
  return {name: module, version}
}
