import {
  type GoodsClick,
  goodsTracking,
  type PayClick,
  type ScreenClick,
  type ScreenView,
  type Slide,
} from '../../core/track/goodsTracking'
import {useGoodsContext} from './useGoodsContext'

interface TrackedScreen {
  screenName: string
  /** Entry point, by default the one that the screen was opened from. */
  enter_from?: string
}

/** Fields of an event that callers pass. They override those of the screen. */
type EventFields<Event> = Omit<Event, 'screenName'>

/**
 * Returns functions that report a goods screen's events to analytics. The fields that all events of the screen share,
 * such as its entry point and camera, are filled in from its context.
 */
export function useGoodsTracking({screenName, enter_from}: TrackedScreen) {
  const {chargeType, environment, enterFrom, entryDevice} = useGoodsContext()
  const screenFields = {
    screenName,
    serviceType: chargeType,
    environment,
    enter_from: enter_from ?? enterFrom,
    deviceInfo: entryDevice,
  }
  return {
    sendScreenView: (fields?: EventFields<ScreenView>) => goodsTracking.sendScreenView({...screenFields, ...fields}),
    sendScreenClick: (elementID: string, fields?: Omit<EventFields<ScreenClick>, 'elementID'>) =>
      goodsTracking.sendScreenClick({...screenFields, ...fields, elementID}),
    sendGoodsClick: (fields: EventFields<GoodsClick>) => goodsTracking.sendGoodsClick({...screenFields, ...fields}),
    sendPayClick: (fields: EventFields<PayClick>) => goodsTracking.sendPayClick({...screenFields, ...fields}),
    sendPayTypeRender: () => goodsTracking.sendPayTypeRender(screenFields),
    sendSlide: (fields: EventFields<Slide>) => goodsTracking.sendSlide({...screenFields, ...fields}),
  }
}
