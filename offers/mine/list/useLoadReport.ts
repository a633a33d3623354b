import type {MonitoredProps} from '@app/runtime/perf/PerfMonitor'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useRef} from 'react'
import {buildInfo} from '../core/buildInfo'
import {sendNewServiceListRender} from '../core/serviceEvents'

const screenFields = {
  f_screen_name: 'myServiceListOversea',
  module: buildInfo.name,
  samplingValue: 1,
  rn_info: buildInfo,
}

/** Reports to analytics how long it takes to show the cached services, and how long the first request takes. */
export function useLoadReport(onLoadComplete: MonitoredProps['onLoadComplete']) {
  const {RNViewStartTime, RNViewLoadTime} = useRoot().params
  const requestStart = useRef(0)
  const isRequestReported = useRef(false)

  const sendLoad = (type: 'cache' | 'network' | 'error', errorMessage?: string) =>
    sendNewServiceListRender({
      recommend_load: Date.now() - Number(RNViewStartTime),
      rnView_load: Number(RNViewLoadTime) || 0,
      request_load: type === 'cache' ? 0 : Date.now() - requestStart.current,
      type,
      errorMessage,
    })

  /** Reports the outcome of the first request. Later ones aren't reported. */
  function reportRequest(type: 'network' | 'error', errorMessage?: string) {
    if (isRequestReported.current) return
    sendLoad(type, errorMessage)
    isRequestReported.current = true
  }

  /** Reports the cached services. Call this when the first request has just started. */
  function reportCachedServices() {
    requestStart.current = Date.now()
    onLoadComplete({...screenFields, f_data_type: 'cache'})
    sendLoad('cache')
  }
  return {reportCachedServices, reportRequest}
}
