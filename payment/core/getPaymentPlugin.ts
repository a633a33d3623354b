import type {PluginIdentity} from '@app/runtime/bridge/hostBridge'
import {getReportingPlugin} from '@app/runtime/errors/reportingPlugin'

/**
 * Returns the plug-in that runs payments in this JavaScript context. Call it each time, since the plug-in is only known
 * after its root was created.
 */
export function getPaymentPlugin(): PluginIdentity {
  const {module = '', version = ''} = getReportingPlugin()
  return {name: module, version}
}
