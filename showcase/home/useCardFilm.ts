import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {cardRules} from '../common/playerReducer'
import {type FilmState, useFilm} from '../common/useFilm'
import {useWifi} from '../common/useWifi'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'
import type {HandedFilm, Role} from './createStage'
import {useStage} from './StageContext'

interface CardFilmState extends FilmState {
  toggle(): void
}

/** The film of a card: it plays by itself while the card is the active one, and tells how it was watched. */
export function useCardFilm(card: string, role: Role, productId: Id): CardFilmState {
  const film = useFilm(cardRules)
  const {player, send, video} = film
  const stage = useStage()
  const isActive = role === 'active'

  // Another screen has shown the film to its end: it does not begin again by itself.
  const [isResting, setResting] = useState(false)
  const take = useEffectEvent(({isMuted, showCover, currentTime}: HandedFilm) => {
    if (isMuted !== undefined) send({type: 'mute', muted: isMuted})
    setResting(showCover === true)
    if (showCover) send({type: 'cover'})
    else if (currentTime !== undefined) send({type: 'goTo', time: currentTime})
  })
  useEffect(() => stage.enter(card, {productId, take: film => take(film)}), [stage, card, productId])

  const tellWatched = useEffectEvent(() => {
    const {duration, reached, watched} = player
    if (duration <= 0 || (reached <= 0 && watched <= 0)) return
    const times = {totalDuration: duration, progressDuration: reached, totalPlayedDuration: watched}
    sendScreenView({screen_name: 'HomeScreen', productId, ...times})
  })
  // A card that goes with its list tells nothing.
  const wasActive = useRef(false)
  useEffect(() => {
    if (wasActive.current && !isActive) {
      tellWatched()
      send({type: 'pause'})
      setResting(false)
    }
    send({type: 'counted'})
    wasActive.current = isActive
  }, [isActive, send])
  useWifi(isActive && !isResting, () => send({type: 'play'}))

  // However the user starts it: no other film plays beside it.
  useEffect(() => {
    if (player.playing) stage.play(card)
  }, [player.playing, stage, card])
  useEffect(() => stage.played(card, player.failed), [player.failed, stage, card])

  return {
    player,
    send,
    video: {
      ...video,
      onEnd() {
        const {duration, playing} = player
        if (playing && duration > 0) {
          const times = {totalDuration: duration, progressDuration: duration, totalPlayedDuration: duration}
          sendScreenView({screen_name: 'HomeScreen', productId, ...times, is_complete_play: true})
        }
        video.onEnd?.()
      },
    },
    toggle: () => send({type: player.playing ? 'pause' : 'play'}),
  }
}
