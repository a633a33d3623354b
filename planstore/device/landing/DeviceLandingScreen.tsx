import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {EmbeddedScreen} from '../../common/EmbeddedScreen'
import {LandingPlaceholder} from '../../common/LandingPlaceholder'
import {fetchDeviceLanding} from '../../common/landing/fetchDeviceLanding'
import {caches} from '../../core/caches'
import {protectModuleConfig} from '../../core/settings/config'
import {useScreenParams} from '../../core/useScreenParams'
import {getInitialDecision, type LandingDecision, shouldReportDeviceMiddlePageChange} from './getInitialDecision'
import {toLandingRoute} from './toLandingRoute'

interface ShownLanding {
  decision: LandingDecision
  /**
   * Time at which the landing started, to measure how long the first screen takes to load. Undefined for later screens.
   */
  startTime?: number
}

/** Landing screen for a camera. May show a likely screen until the server's response determines the right one. */
export function DeviceLandingScreen() {
  const params = useScreenParams<'vipStrategyServiceDetailMiddle'>()
  const {deviceId = '', channelId, productId, enter_from = '', serviceStatus, freeFlag} = params
  const device = {deviceId, channelId, productId}
  const [openedAt] = useState(Date.now)
  const [shown, setShown] = useState<ShownLanding | undefined>(() => {
    const decision = getInitialDecision(
      serviceStatus,
      caches.deviceMiddleStoreNew.read(device),
      protectModuleConfig.appleFlag,
    )
    return decision && {decision, startTime: openedAt}
  })

  useOnMount(async () => {
    const decision = await fetchDeviceLanding({...device, enter_from, humanActivity: true})
    const {showPage, reason, ...otherInfo} = decision
    if (shouldReportDeviceMiddlePageChange(shown?.decision, decision)) {
      const pages = {currentPage: shown?.decision.showPage, nextPage: showPage}
      reportError(JSON.stringify({...pages, errorType: 'DeviceMiddlePageChange', reason, serviceStatus, freeFlag}))
    }
    setShown(shown ? {decision} : {decision, startTime: openedAt})
    // After a failed request, the decision is only a fallback, so don't cache it.
    if (reason !== 'requestError') caches.deviceMiddleStoreNew.write(device, {data: showPage, otherInfo})
  })

  if (!shown) return <LandingPlaceholder />
  return <EmbeddedScreen {...toLandingRoute(shown.decision, shown.startTime)} />
}
