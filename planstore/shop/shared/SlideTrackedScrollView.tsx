import type {Ref} from 'react'
import {ScrollView, type ScrollViewProps} from 'react-native'
import {useScrollDepthReport} from '../../core/track/useScrollDepthReport'
import {useGoodsTracking} from './useGoodsTracking'

interface SlideTrackedScrollViewProps extends ScrollViewProps {
  screenName: string
  /** Whether the camera is shared with the user. */
  shareDeviceFlag?: boolean | undefined
  ref?: Ref<ScrollView>
}

/** Scroll view of a goods screen that reports to analytics how far the user has scrolled down. */
export function SlideTrackedScrollView({screenName, shareDeviceFlag, onScroll, ...rest}: SlideTrackedScrollViewProps) {
  const tracking = useGoodsTracking({screenName})
  const track = useScrollDepthReport(v_page_bottom =>
    tracking.sendSlide({v_page_bottom, deviceInfo: {isShare: shareDeviceFlag}}),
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
