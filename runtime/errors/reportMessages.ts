/** Messages about problems with the reporting itself. The analytics backend sorts records by these strings. */
export interface ReportMessages {
  formattingFailed: string
  sendingFailed: string
  /** Used if the host doesn't name the current page. */
  noPage: string
  pageInfoFailed: string
  networkInfoFailed: string
}

export const defaultReportMessages: ReportMessages = {
  formattingFailed: 'ErrorBounday-dataFormat Error',
  sendingFailed: 'sendErrorLog Error',
  noPage: 'not rn message',
  pageInfoFailed: 'Performance collection component bridge error',
  networkInfoFailed: 'Performance collection component network status acquisition',
}

export const showcaseReportMessages: ReportMessages = {
  formattingFailed: 'ErrorBounday-dataFormat 抛错',
  sendingFailed: 'sendErrorLog 抛错',
  noPage: '未获取RN信息',
  pageInfoFailed: '性能采集组件桥接报错',
  networkInfoFailed: '性能采集组件网络状态获取',
}
