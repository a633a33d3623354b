import {plainReports, type ReportForm} from './reportForms'

export interface ReportingPlugin {
  /** Name of the plug-in in the error log. Defaults to the one in the host's page info. */
  module?: string
  version?: string
  form: ReportForm
}

let current: ReportingPlugin = {form: plainReports}

/** Returns the plug-in whose root was created last. Caught errors are reported under its name. */
export const reportingPlugin = (): ReportingPlugin => current

export function setReportingPlugin({form = plainReports, ...plugin}: Partial<ReportingPlugin>): void {
  current = {...plugin, form}
}
