import {defaultReportMessages, type ReportMessages} from './reportMessages'

export interface ReportingPlugin {
  /** Name of the plug-in in the error log. Defaults to the one in the host's page info. */
  module?: string
  version?: string
  reportMessages: ReportMessages
}

let current: ReportingPlugin = {reportMessages: defaultReportMessages}

/** Returns the plug-in that caught errors are attributed to, which is the one whose error boundary was created last. */
export const getReportingPlugin = (): ReportingPlugin => current

export function setReportingPlugin({
  reportMessages = defaultReportMessages,
  ...plugin
}: Partial<ReportingPlugin>): void {
  current = {...plugin, reportMessages}
}
