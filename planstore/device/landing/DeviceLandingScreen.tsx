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

/** Landing screen for a camera. May show a likely screen until the server's response determines the right one. */
export function DeviceLandingScreen() {
  const params = useScreenParams<'vipStrategyServiceDetailMiddle'>()
  const {deviceId = '', channelId, productId, enter_from = '', serviceStatus, freeFlag} = params
  const device = {deviceId, channelId, productId}
  const [startTime] = useState(Date.now)
  const [initialDecision] = useState(() => {
    const cachedLanding = caches.deviceMiddleStoreNew.read(device)
    return getInitialDecision(serviceStatus, cachedLanding, protectModuleConfig.appleFlag)
  })
  const [fetchedDecision, setFetchedDecision] = useState<LandingDecision>()

  useOnMount(async () => {
    const decision = await fetchDeviceLanding({...device, enter_from, humanActivity: true})
    if (shouldReportDeviceMiddlePageChange(initialDecision, decision)) {
      const {reason} = decision
      const pages = {currentPage: initialDecision?.showPage, nextPage: decision.showPage}
      reportError(JSON.stringify({...pages, errorType: 'DeviceMiddlePageChange', reason, serviceStatus, freeFlag}))
    }
    setFetchedDecision(decision)
  })

  const decision = fetchedDecision ?? initialDecision
  if (!decision) return <LandingPlaceholder />
  // `startTime` measures how long the landing took to show its first screen. The second decision clears it, even if the
  // screen stays the same.
  const isSecondDecision = initialDecision !== undefined && fetchedDecision !== undefined
  return <EmbeddedScreen {...toLandingRoute(decision, isSecondDecision ? undefined : startTime)} />
}
