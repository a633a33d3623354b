import {parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {reportError} from '@app/runtime/errors/reportError'
import {fetchForUser} from '@app/runtime/fetchForUser'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {MonitoredProps} from '@app/runtime/perf/PerfMonitor'
import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useReturn} from '@app/runtime/screen/useReturn'
import {session} from '@app/runtime/session'
import {useUserId} from '@app/runtime/useUserId'
import {openUrl} from '@app/services/base/openUrl'
import {useRef} from 'react'
import {dispatch, readStore} from '../core/appModel'
import {openWebContainer, postNative} from '../core/bridge'
import {INTRODUCTION_LINK, parseMyServices} from '../core/parseMyServices'
import {sendServiceListRender} from '../core/serviceEvents'
import {getOverseaMyServiceList} from '../core/services/mineServices'
import {useCardDetails} from './useCardDetails'
import {useLoadReport} from './useLoadReport'

/** Debounce time for the host's refresh events, which come in bursts. */
const DEBOUNCE_MS = 500

const buildCacheKey = (userId: string) => `${userId}_my`

/** Fetches and caches the user's services, unparsed. If the response has none, returns `shownServices`. */
async function fetchServices(shownServices: readonly unknown[]): Promise<readonly unknown[]> {
  const response = await fetchForUser(() => getOverseaMyServiceList({chargeType: ''}))
  const services = toRecords<{chargeType?: string}>(response?.serviceList)
  if (services.length === 0) return shownServices
  dispatch.dataCache.setService({key: buildCacheKey(session.userId), value: services})
  sendServiceListRender(services.map(({chargeType = ''}) => chargeType))
  return services
}

/** Returns the user's services with prices and styling. The cached list is shown until the fetched one arrives. */
export function useMyServices(onLoadComplete: MonitoredProps['onLoadComplete']) {
  const userKey = buildCacheKey(useUserId())
  const {reportCachedServices, reportRequest} = useLoadReport(onLoadComplete)
  const {prices, resources, fetchOnce: fetchCardDetails} = useCardDetails(userKey)

  const {data, status, reload, refetch} = useLoad<readonly unknown[]>({
    key: userKey,
    cached: readStore().dataCache.service[userKey],
    load: ({shownData = []}) => fetchServices(shownData),
    onLoaded() {
      reportRequest('network')
      fetchCardDetails()
    },
    onFailed(failure) {
      const {msg = '', code = ''} = getThrownFields<{msg: string; code: unknown}>(failure)
      reportRequest('error', `${msg}${code}`)
    },
  })

  // This report also starts measuring the first request. Keep it below `useLoad`, whose own effect then sends the
  // request first, without waiting for the report.
  useOnMount(reportCachedServices)

  const hasOpenedService = useRef(false)
  // Refetch after a failed load, as there is no retry button. Also refetch after the user has opened a service, as they
  // may have bought it and the plan store doesn't always send an event.
  useReturn(() => {
    if (status === 'failed' || hasOpenedService.current) void refetch()
    hasOpenedService.current = false
  })

  const reloadLater = useDelayedCall(() => void reload())
  useHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = parseHostPayload(payload, reportError)
    if (notice.type === 'AddServiceRecommendFromMyRefresh') reloadLater(DEBOUNCE_MS)
  })

  return {
    services: parseMyServices(data),
    resources,
    prices,
    open(link: string) {
      hasOpenedService.current = true
      openUrl(link || INTRODUCTION_LINK, {enter_from: 'my_VasRecommend'}, {postNative, openWebContainer})
    },
  }
}
