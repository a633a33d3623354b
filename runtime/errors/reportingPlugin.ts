import {plainReports, type ReportForm} from './reportForms'

export interface ReportingPlugin {
  /** Names the plug-in in the error log; without it the host's page info does. */
  module?: string
  version?: string
  form: ReportForm
}

let current: ReportingPlugin = {form: plainReports}

/** The plug-in whose root was made last: caught failures are reported under its name. */
export const reportingPlugin = (): ReportingPlugin => current

export function setReportingPlugin({form = plainReports, ...plugin}: Partial<ReportingPlugin>): void {
  current = {...plugin, form}
}
