import type {PluginIdentity} from './bridge/hostBridge'
import {defaultReportMessages, type ReportMessages} from './errors/reportMessages'

interface RunningPlugin extends PluginIdentity {
  reportMessages: ReportMessages
}

let current: RunningPlugin = {name: '', version: '', reportMessages: defaultReportMessages}

/**
 * Returns the plug-in that runs in this JavaScript context. Call it each time, as some modules load before the plug-in
 * is defined.
 */
export const getRunningPlugin = (): RunningPlugin => current

export function setRunningPlugin(plugin: PluginIdentity, reportMessages = defaultReportMessages): void {
  current = {...plugin, reportMessages}
}
