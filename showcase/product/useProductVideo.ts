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
  shouldSyncOnBack: boolean
}

interface ProductVideoController extends VideoPlayerController {
  /** Saves the playback position for the screen below. Await this before leaving the page. */
  saveProgress(): Promise<void>
}

/**
 * Manages a product page's video, which continues where another screen left off. Its position is saved for the screen
 * below.
 */
export function useProductVideo({productId, videoUrl, shouldSyncOnBack}: ProductVideoOptions): ProductVideoController {
  // A page of the host app only suspends the video, which continues by itself when that page closes.
  const isScreenVisible = useIsScreenVisible()
  const controller = useVideoPlayer(pagePlayerConfig, {isSuspended: !isScreenVisible})
  const {player, send} = controller
  const isFocused = useIsFocused()
  const isInForeground = useIsInForeground()
  const canPlay = isFocused && isInForeground

  // The order matters: the record of the previous screen must be read before `useProgressSaving` replaces it.
  useContinuedPlayback(controller, isScreenVisible)
  const isNeeded = shouldSyncOnBack && videoUrl !== '' && productId !== ''
  const saveProgress = useProgressSaving({productId, player, isNeeded})

  // Unlike a page of the host app, another screen of the plug-in or another app pauses the video.
  useEffect(() => {
    if (!canPlay) send({type: 'pause'})
  }, [canPlay, send])
  useAutoplayOnWifi(videoUrl !== '', () => {
    // Don't restart a video that the user has paused or watched to the end.
    const isUnplayed = player.reached === 0 || player.failed
    if (canPlay && isUnplayed) send({type: 'play'})
  })
  return {...controller, saveProgress}
}

/** Continues the video where another screen has left off, each time the product page becomes visible. */
function useContinuedPlayback({send, takeOver}: VideoPlayerController, isScreenVisible: boolean) {
  const continueFrom = useEffectEvent((record: VideoProgress | null) => {
    const instructions = getInstructionsForProduct(record)
    if (!instructions) return
    takeOver(instructions)
    if (typeof instructions.start === 'number') send({type: 'play'})
    void progressStore.forget()
  })
  useEffect(() => {
    if (!isScreenVisible) return
    let hasLeft = false
    async function readRecord() {
      const record = await progressStore.read()
      if (!hasLeft) continueFrom(record)
    }
    send({type: 'resetWatched'})
    void readRecord()
    return () => {
      hasLeft = true
    }
  }, [isScreenVisible, send])
}
