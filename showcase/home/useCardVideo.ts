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

/** Controls the video of a card: plays it while the card is active, and reports how long it was watched. */
export function useCardVideo(card: string, role: CardRole, productId: Id): VideoPlayerController {
  const controller = useVideoPlayer(cardPlayerConfig, {onEnd: player => sendFinishedEvent(productId, player)})
  const {player, send} = controller
  const {playing, failed} = player
  const coordinator = useVideoCoordinator()
  const {isInFront} = useRoot()
  // When another page covers the screen, the player is unmounted and the video's duration is lost. The card becomes
  // inactive before that, so that it can still report how long the video was watched.
  const isActive = role === 'active' && isInFront

  // Whether autoplay is off, because the video has ended on another screen or was paused when the user left.
  const [isResting, setResting] = useState(false)
  const takeOver = useEffectEvent((instructions: CardInstructions) => {
    controller.takeOver(instructions)
    setResting(instructions.start === 'cover')
  })
  useEffect(
    () => coordinator.registerVideo(card, {productId, takeOver: instructions => takeOver(instructions)}),
    [coordinator, card, productId],
  )
  useEffect(() => coordinator.updatePlayback(card, {playing, failed}), [playing, failed, coordinator, card])

  const endTurn = useEffectEvent(() => {
    sendWatchedEvent(productId, player)
    send({type: 'pause'})
    setResting(coordinator.isStopped() && !playing && (isResting || player.reached > 0))
  })
  // A ref instead of an effect's cleanup, because a card that is unmounted with its list must report nothing.
  const wasActive = useRef(false)
  useEffect(() => {
    if (wasActive.current && !isActive) endTurn()
    send({type: 'counted'})
    wasActive.current = isActive
  }, [isActive, send])
  useAutoplayOnWifi(isActive && !isResting, () => {
    // `watched` is 0 when the card becomes active. If it has grown, the user has paused the video or it has ended, so
    // don't restart it.
    if (player.watched === 0) send({type: 'play'})
  })

  return controller
}
