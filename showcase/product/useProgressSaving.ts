import {useEffect, useEffectEvent} from 'react'
import type {PlayerState} from '../common/createPlayerReducer'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {buildPageProgress} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {Id} from '../core/types'

interface ProgressSavingOptions {
  productId: Id
  player: PlayerState
  /** Whether there is a video that the screen below continues. */
  isNeeded: boolean
}

/**
 * Saves the playback position of a product's video for the screen below, while the video plays and when the user leaves.
 * Returns a function that saves it at once.
 */
export function useProgressSaving({productId, player, isNeeded}: ProgressSavingOptions): () => Promise<void> {
  const isScreenVisible = useIsScreenVisible()
  async function saveProgress() {
    if (isNeeded) await progressStore.save(buildPageProgress(productId, player))
  }

  const saveOnLeave = useEffectEvent(async () => {
    const isSkipped = await progressStore.takeNoSaveFlag()
    if (!isSkipped) await saveProgress()
  })
  useEffect(() => {
    if (isScreenVisible) return () => void saveOnLeave()
  }, [isScreenVisible])

  const {sliding, shown, reached} = player
  const second = Math.floor(reached)
  const saveWhileSeen = useEffectEvent(() => {
    if (isScreenVisible) void saveProgress()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: saves every second, and when the cover reappears
  useEffect(() => {
    if (!sliding) saveWhileSeen()
  }, [sliding, second, shown])

  return saveProgress
}
