import {useRoot} from '@app/runtime/plugin/useRoot'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {cardPlayerConfig} from '../common/createPlayerReducer'
import {useAutoplayOnWifi} from '../common/useAutoplayOnWifi'
import {useVideoPlayer, type VideoPlayerController} from '../common/useVideoPlayer'
import type {CardInstructions} from '../core/playbackHandover'
import type {Id} from '../core/types'
import {sendFinishedEvent, sendWatchedEvent} from './cardEvents'
import type {CardRole} from './createVideoCoordinator'
import {useVideoCoordinator} from './VideoCoordinatorContext'

interface CardVideoOptions {
  /** Name of the card in the coordinator. */
  cardName: string
  role: CardRole
  productId: Id
}

/** Controls the video of a card: plays it while the card is active, and reports how long it was watched. */
export function useCardVideo({cardName, role, productId}: CardVideoOptions): VideoPlayerController {
  const controller = useVideoPlayer(cardPlayerConfig, {onEnd: player => sendFinishedEvent(productId, player)})
  const {player, send} = controller
  const {playing, failed} = player
  const coordinator = useVideoCoordinator()
  const {isInFront} = useRoot()
  // When another page covers the screen, the player is unmounted and the video's duration is lost. The card becomes
  // inactive before that, so that it can still report how long the video was watched.
  const isActive = role === 'active' && isInFront

  /** Whether the video has ended on another screen, or was paused when the user left, and so doesn't autoplay. */
  const [isAutoplayBlocked, setAutoplayBlocked] = useState(false)
  const takeOver = useEffectEvent((instructions: CardInstructions) => {
    controller.takeOver(instructions)
    setAutoplayBlocked(instructions.start === 'cover')
  })
  useEffect(
    () => coordinator.registerVideo(cardName, {productId, takeOver: instructions => takeOver(instructions)}),
    [coordinator, cardName, productId],
  )
  useEffect(() => coordinator.updatePlayback(cardName, {playing, failed}), [playing, failed, coordinator, cardName])

  const handleInactive = useEffectEvent(() => {
    sendWatchedEvent(productId, player)
    send({type: 'pause'})
    // A video that has ended on another screen is back at 0, so `reached` alone doesn't show that it was played.
    const wasPaused = !playing && (isAutoplayBlocked || player.reached > 0)
    const hasUserLeft = coordinator.isStopped()
    // A paused video stays paused after a return to the screen, but plays again when it is scrolled back into view.
    setAutoplayBlocked(wasPaused && hasUserLeft)
  })
  // A ref instead of an effect's cleanup, because a card that is unmounted with its list must report nothing.
  const wasActive = useRef(false)
  useEffect(() => {
    if (wasActive.current && !isActive) handleInactive()
    send({type: 'resetWatched'})
    wasActive.current = isActive
  }, [isActive, send])
  useAutoplayOnWifi(isActive && !isAutoplayBlocked, () => {
    // `watched` is 0 when the card becomes active. If it has grown, the user has paused the video or it has ended, so
    // don't restart it.
    if (player.watched === 0) send({type: 'play'})
  })

  return controller
}
