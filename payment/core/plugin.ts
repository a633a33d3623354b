import type {PluginIdentity} from '@app/runtime/bridge/hostBridge'
import {reportingPlugin} from '@app/runtime/errors/reportingPlugin'

/**
 * Returns the plug-in that runs payments in this script context. Call it each time, since the plug-in is only known
 * after its root was created.
 */
export function plugin(): PluginIdentity {
  const {module = '', version = ''} = reportingPlugin()
  return {name: module, version}
}
