import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {pagePlayerConfig} from '../common/createPlayerReducer'
import {useAutoplayOnWifi} from '../common/useAutoplayOnWifi'
import {useIsInForeground} from '../common/useIsInForeground'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {useVideoPlayer, type VideoPlayerController} from '../common/useVideoPlayer'
import {getInstructionsForProduct} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {Id, VideoProgress} from '../core/types'
import {useProgressSaving} from './useProgressSaving'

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

  const continueFrom = useEffectEvent((record: VideoProgress | null) => {
    const {isMuted, start, isUsed} = getInstructionsForProduct(record)
    controller.takeOver({isMuted, start})
    const hasPosition = start !== undefined && start !== 'cover'
    if (hasPosition) send({type: 'play'})
    if (isUsed) void progressStore.forget()
  })
  useEffect(() => {
    if (!isSeen) return
    let hasLeft = false
    async function readRecord() {
      const record = await progressStore.read()
      if (!hasLeft) continueFrom(record)
    }
    send({type: 'counted'})
    void readRecord()
    return () => {
      hasLeft = true
    }
  }, [isSeen, send])

  // Don't pause when a page of the host app covers this one, so that the video continues by itself when that page
  // closes.
  const isFocused = useIsFocused()
  const isInForeground = useIsInForeground()
  const isActive = isFocused && isInForeground
  useEffect(() => {
    if (!isActive) send({type: 'pause'})
  }, [isActive, send])
  useAutoplayOnWifi(videoUrl !== '', () => {
    // Don't restart a video that the user has paused or watched to the end.
    const isUnplayed = player.reached === 0 || player.failed
    if (isActive && isUnplayed) send({type: 'play'})
  })

  // Comes after the effect that reads the other screen's record, which would otherwise be overwritten first.
  const isNeeded = isHandedBack && videoUrl !== '' && productId !== ''
  const saveProgress = useProgressSaving({productId, player, isNeeded})
  return {...controller, saveProgress}
}
