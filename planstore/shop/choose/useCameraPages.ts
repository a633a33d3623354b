import {useRef} from 'react'
import {type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions} from 'react-native'
import {fetchCameraPage} from '../../common/devices/fetchCameraPage'
import {useCameraList} from '../../core/lists/useCameraList'
import type {PagedList} from '../../core/lists/usePagedList'
import {sortForBuying} from '../../core/sortCameras'
import type {Device, Id} from '../../core/types'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {useRetryOnReturn} from '../../core/useRetryOnReturn'

const PAGE_SIZE = 16
/** Approximate heights, to request enough rows to fill the screen. */
const ROW_HEIGHT = 80
const HEIGHT_AROUND_LIST = 150

interface CameraQuery {
  /** Whether the cameras are for a gift card that is only for cameras with a `devPaasFlag`. */
  isPlatformCard?: boolean
  /** ID of the offer to select cameras for. */
  goodsId?: Id | undefined
}

export interface CameraPages extends PagedList<Device> {
  onScroll(event: NativeSyntheticEvent<NativeScrollEvent>): void
  onEndReached(): void
}

/** Loads the cameras to buy a plan for: first enough to fill the screen, then more as the user scrolls. */
export function useCameraPages({isPlatformCard = false, goodsId}: CameraQuery = {}): CameraPages {
  const {height} = useWindowDimensions()
  const isScrolled = useRef(false)
  const rowsOnScreen = Math.ceil((height - HEIGHT_AROUND_LIST) / ROW_HEIGHT)
  const pages = useCameraList({
    read: place => fetchCameraPage(place, PAGE_SIZE, goodsId ? {goodsId} : undefined),
    order: cameras => sortForBuying(cameras, isPlatformCard),
    minRows: {first: rowsOnScreen, more: 1},
  })
  useLoadingOverlay(pages.busy === 'first')
  useRetryOnReturn(pages.failed && !pages.isLoaded, pages.reload)
  return {
    ...pages,
    onScroll({nativeEvent}) {
      if (nativeEvent.contentOffset.y > 0) isScrolled.current = true
    },
    onEndReached() {
      // A short list also reaches its end when it is first laid out, but `minRows` has already filled the screen.
      if (isScrolled.current) void pages.more()
    },
  }
}
