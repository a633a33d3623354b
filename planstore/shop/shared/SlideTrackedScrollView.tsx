import type {Ref} from 'react'
import {ScrollView, type ScrollViewProps} from 'react-native'
import {goodsTracking} from '../../core/track/goodsTracking'
import {useScrollDepthReport} from '../../core/track/useScrollDepthReport'
import {useGoodsContext} from './useGoodsContext'

interface SlideTrackedScrollViewProps extends ScrollViewProps {
  screenName: string
  /** Whether the camera is shared with the user. */
  shareDeviceFlag?: boolean | undefined
  ref?: Ref<ScrollView>
}

/** Scroll view of a goods screen that reports to analytics how far the user has scrolled down. */
export function SlideTrackedScrollView({screenName, shareDeviceFlag, onScroll, ...rest}: SlideTrackedScrollViewProps) {
  const {chargeType, environment, enterFrom} = useGoodsContext()
  const track = useScrollDepthReport(v_page_bottom =>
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
