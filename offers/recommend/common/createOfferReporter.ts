import {getFailureMessage} from '@app/runtime/errors/getFailureMessage'
import {reportError} from '@app/runtime/errors/reportError'
import type {MonitoredProps} from '@app/runtime/perf/PerfMonitor'
import type {Camera} from '../../shared/camera'
import type {ServiceOffer} from '../../shared/parseOffer'
import {buildInfo} from '../core/buildInfo'
import {reportFault} from '../core/reportFault'
import type {LoadReason} from './createOfferLoader'
import {sendNewServiceListRender, unmeasuredLoad} from './offerEvents'
import type {OfferLoadState} from './offerLoadReducer'
import type {OfferViewConfig} from './offerViewConfig'

interface CameraChange {
  camera: Camera
  /** Whether the host shows the view after the change. */
  show: boolean
  offers?: ServiceOffer[] | undefined
}

/** Returns what a view shows first: cached offers, fetched ones, an error or its fallback card. */
function getRenderType({status, source}: OfferLoadState): 'cache' | 'network' | 'error' | 'default' {
  if (status === 'offers' && source) return source
  return status === 'retry' ? 'error' : 'default'
}

/**
 * Creates the functions that report a view's offers to analytics and the error log. `params` are the launch parameters.
 */
export function createOfferReporter(
  {screen, samplingValue, position, kinds, faultPrefix}: OfferViewConfig,
  params: Record<string, unknown>,
  onLoadComplete: MonitoredProps['onLoadComplete'],
) {
  /** Duration of the first successful request, in milliseconds. */
  let requestTime = 0
  /** Message of the first error. */
  let errorMessage = ''
  const getKinds = (offers?: ServiceOffer[]) => kinds ?? offers?.map(({kind}) => kind)
  const reportLoaded = (f_data_type: 'cache' | 'network') =>
    onLoadComplete({
      f_screen_name: screen,
      module: buildInfo.name,
      rn_info: buildInfo,
      samplingValue,
      f_data_type,
    })

  return {
    async measureRequest<T>(reason: LoadReason, sendRequest: () => Promise<T>): Promise<T> {
      const startTime = Date.now()
      const response = await sendRequest()
      requestTime ||= Date.now() - startTime
      // Report the view as loaded even if the response has no offers.
      if (reason === 'init') reportLoaded('network')
      return response
    },
    reportFailure(failure: unknown) {
      errorMessage ||= getFailureMessage(failure)
      reportError(failure)
    },
    /** Reports unusable data of this view to the error log. */
    reportViewFault: (fault: string, camera: Camera, result?: unknown) =>
      reportFault(`${faultPrefix} ${fault}`, {...camera, ext: params, result}),
    /** Reports what the view shows first, and how long that took. */
    reportFirstRender(load: OfferLoadState) {
      const type = getRenderType(load)
      if (load.source === 'cache') reportLoaded('cache')
      sendNewServiceListRender({
        recommend_load: Date.now() - Number(params.RNViewStartTime),
        rnView_load: Number(params.RNViewLoadTime) || 0,
        request_load: type === 'network' ? requestTime : 0,
        position,
        type,
        errorMessage: type === 'error' ? errorMessage : '',
        serviceList: getKinds(load.offers),
        // The launch parameters contain the camera's IDs as the host sent them.
        camera: params,
      })
    },
    /** Reports that the host switched to another camera. */
    reportCameraChange: ({camera, show, offers}: CameraChange) =>
      sendNewServiceListRender({
        ...unmeasuredLoad,
        position,
        type: show ? 'deviceChange' : 'deviceChangeHide',
        // This event has no error. Analytics find the new camera's IDs in this field instead.
        errorMessage: Object.values(camera).join('_'),
        serviceList: getKinds(offers),
        camera,
      }),
  }
}

export type OfferReporter = ReturnType<typeof createOfferReporter>
