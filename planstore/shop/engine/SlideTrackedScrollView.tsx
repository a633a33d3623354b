import type {Ref} from 'react'
import {ScrollView, type ScrollViewProps} from 'react-native'
import {goodsTracking} from '../../core/track/goodsTracking'
import {useSlideRest} from '../../core/track/useSlideRest'
import {useGoodsEngine} from './useGoodsEngine'

interface SlideTrackedScrollViewProps extends ScrollViewProps {
  screenName: string
  /** Whether the camera is shared with the user. */
  shareDeviceFlag?: boolean | undefined
  ref?: Ref<ScrollView>
}

/** Scroll view of a goods screen that reports to analytics how far the user has scrolled down. */
export function SlideTrackedScrollView({screenName, shareDeviceFlag, onScroll, ...rest}: SlideTrackedScrollViewProps) {
  const {chargeType, environment, enterFrom} = useGoodsEngine()
  const track = useSlideRest(v_page_bottom =>
    goodsTracking.sendSlide({
      v_page_bottom,
      screenName,
      serviceType: chargeType,
      environment,
      enter_from: enterFrom,
      deviceInfo: {isShare: shareDeviceFlag},
    }),
  )
  return (
    <ScrollView
      scrollEventThrottle={16}
      {...rest}
      onScroll={event => {
        if (!rest.horizontal) track(event)
        onScroll?.(event)
      }}
    />
  )
}
