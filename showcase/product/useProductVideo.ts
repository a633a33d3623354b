import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {pagePlayerConfig} from '../common/createPlayerReducer'
import {useAutoplayOnWifi} from '../common/useAutoplayOnWifi'
import {useIsInForeground} from '../common/useIsInForeground'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {useVideoPlayer, type VideoPlayerController} from '../common/useVideoPlayer'
import {buildPageProgress, getInstructionsForProduct} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {Id} from '../core/types'

interface ProductVideoOptions {
  productId: Id
  /** Empty if the product has no video, or while the product is still loading. */
  videoUrl: string
  /** Whether the screen below continues the video when this one closes. */
  isHandedBack: boolean
}

interface ProductVideoController extends VideoPlayerController {
  /** Saves the playback position for the screen below. Await this before leaving the page. */
  saveProgress(): Promise<void>
}

/**
 * Manages a product page's video, which continues where another screen left off. Its position is saved for the screen
 * below.
 */
export function useProductVideo({productId, videoUrl, isHandedBack}: ProductVideoOptions): ProductVideoController {
  const isSeen = useIsScreenVisible()
  const controller = useVideoPlayer(pagePlayerConfig, {isSuspended: !isSeen})
  const {player, send} = controller
  const isFocused = useIsFocused()
  const isActive = useIsInForeground() && isFocused

  const saveProgress = async () => {
    if (isHandedBack && videoUrl && productId !== '') await progressStore.save(buildPageProgress(productId, player))
  }

  const takeOver = useEffectEvent(async (isOver: () => boolean) => {
    const record = await progressStore.read()
    if (isOver()) return
    const {isMuted, start, isUsed} = getInstructionsForProduct(record)
    controller.takeOver({isMuted, start})
    const hasPosition = start !== undefined && start !== 'cover'
    if (hasPosition) send({type: 'play'})
    if (isUsed) void progressStore.forget()
  })
  const keepIfAllowed = useEffectEvent(async () => {
    if (await progressStore.mayKeepProgress()) await saveProgress()
  })
  useEffect(() => {
    if (!isSeen) return
    let isOver = false
    send({type: 'counted'})
    void takeOver(() => isOver)
    return () => {
      isOver = true
      void keepIfAllowed()
    }
  }, [isSeen, send])

  // Don't pause when a page of the host app covers this one, so that the video continues by itself when that page
  // closes.
  useEffect(() => {
    if (!isActive) send({type: 'pause'})
  }, [isActive, send])
  useAutoplayOnWifi(videoUrl !== '', () => {
    // Don't restart a video that the user has paused or watched to the end.
    if (isActive && (player.reached === 0 || player.failed)) send({type: 'play'})
  })

  const {sliding, shown, reached} = player
  // Triggers a save every second, after a drag on the seek bar, and when the cover reappears.
  const saveTrigger = sliding ? '' : `${Math.floor(reached)} ${shown}`
  const keepNow = useEffectEvent(() => {
    if (isSeen) void saveProgress()
  })
  useEffect(() => {
    if (saveTrigger) keepNow()
  }, [saveTrigger])

  return {...controller, saveProgress}
}
