import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {delay} from '@app/runtime/utils/timing'
import {useRef} from 'react'
import {toCamera} from '../../shared/camera'
import {sendExposure} from '../common/offerEvents'
import {getMediaModel} from '../core/bridge'
import {buildInfo} from '../core/buildInfo'
import {setFreePop} from '../core/services/offerServices'

/**
 * Reports to the server and to analytics that the sheet is shown. Returns a ref to the promise of the sheet's
 * `position_id`, which analytics also need when the user opens the offer.
 */
export function usePlanSheetReport(content: Record<string, unknown>, offerKind: string) {
  const {params} = useRoot()
  const analyticsPosition = useRef<Promise<string>>(undefined)
  useOnMount(async () => {
    analyticsPosition.current = fetchPositionInTime()
    const {popKey, popIntervalTimes, carryContent = '{}'} = content
    const camera = toCamera(params)
    const shownOffer = {chargeType: offerKind || undefined, deviceId: camera.deviceId, popKey, popIntervalTimes}
    setFreePop(shownOffer).catch(reportError)
    const position = await analyticsPosition.current
    sendExposure({
      ...camera,
      position_id: position,
      rn_name: buildInfo.name,
      rn_version: buildInfo.version,
      carry_content: carryContent,
    })
  })
  return analyticsPosition
}

// Positions of the sheet for analytics: over the standard or the professional live view.
const STANDARD = 'liveViewStandard_promotionPopup'
const PROFESSIONAL = 'liveViewPro_promotionPopup'
/** Timeout for the live view layout, since the host may never respond. */
const TIMEOUT_MS = 1000

async function fetchPosition(): Promise<string> {
  try {
    const model = await getMediaModel()
    return String(model?.media) === '0' ? STANDARD : PROFESSIONAL
  } catch (failure) {
    reportError(failure)
    return PROFESSIONAL
  }
}

/** Returns the sheet's position for analytics. Assumes the professional live view if the host doesn't respond. */
const fetchPositionInTime = (): Promise<string> =>
  Promise.race([fetchPosition(), delay(TIMEOUT_MS).then(() => PROFESSIONAL)])
