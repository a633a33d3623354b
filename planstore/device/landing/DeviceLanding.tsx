import {reportError} from '@app/runtime/errors/reportError'
import {useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {getDeviceLanding} from '../../common/landing/getDeviceLanding'
import {RouteInPlace} from '../../common/RouteInPlace'
import {UndecidedPage} from '../../common/UndecidedPage'
import {caches} from '../../core/caches'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'
import {type Decision, knownDecision, shouldReportDeviceMiddlePageChange} from './knownDecision'
import {landingRoute} from './landingRoute'

interface Shown {
  decision: Decision
  /** Start time for measuring the load, in milliseconds. Only set for the first screen, as later ones use their own. */
  startTime?: number
}

/** Landing screen for a camera. Starts with the screen cached on the last visit and updates it from the server. */
export function DeviceLanding() {
  const {params = {}} = useRoute() as {params?: Routes['vipStrategyServiceDetailMiddle']}
  const {deviceId = '', channelId, productId, enter_from = '', serviceStatus, freeFlag} = params
  const device = {deviceId, channelId, productId}
  const [madeAt] = useState(Date.now)
  const [shown, setShown] = useState<Shown | undefined>(() => {
    const decision = knownDecision(
      serviceStatus,
      caches.deviceMiddleStoreNew.read(device),
      protectModuleConfig.appleFlag,
    )
    return decision && {decision, startTime: madeAt}
  })

  const decide = useEffectEvent(async () => {
    const decision = await getDeviceLanding({...device, enter_from, humanActivity: true})
    const {showPage, reason, ...otherInfo} = decision
    if (shouldReportDeviceMiddlePageChange(shown?.decision, decision)) {
      const pages = {currentPage: shown?.decision.showPage, nextPage: showPage}
      reportError(JSON.stringify({...pages, errorType: 'DeviceMiddlePageChange', reason, serviceStatus, freeFlag}))
    }
    setShown(shown ? {decision} : {decision, startTime: madeAt})
    // After a failed request, the decision is only a fallback, so don't cache it.
    if (reason !== 'requestError') caches.deviceMiddleStoreNew.write(device, {data: showPage, otherInfo})
  })
  useEffect(() => void decide(), [])

  if (!shown) return <UndecidedPage />
  return <RouteInPlace {...landingRoute(shown.decision, shown.startTime)} />
}
