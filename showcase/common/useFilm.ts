import type {VideoHandle, VideoProps} from '@app/ui/Video'
import {useEffect, useReducer, useRef} from 'react'
import {type Player, type PlayerEvent, type PlayerRules, playerReducer, still} from './playerReducer'

export interface FilmState {
  player: Player
  send(event: PlayerEvent): void
  /** Props for the `Video` component. */
  video: Omit<VideoProps, 'uri'>
}

const SETTLE_MS = 500

/** Manages the playback state of a video and connects it to a `Video` component, which has no controls of its own. */
export function useFilm(rules: PlayerRules, start?: Partial<Player>): FilmState {
  const [player, send] = useReducer(playerReducer(rules), {...still, shown: !rules.hasCover, ...start})
  const ref = useRef<VideoHandle>(null)
  const {order, aim} = player

  useEffect(() => {
    if (!order) return
    // On iOS and Android, `seek` returns a promise, which an effect must not return.
    const seek = () => void ref.current?.seek(order.seek)
    if (!order.inMs) return seek()
    const timer = setTimeout(seek, order.inMs)
    return () => clearTimeout(timer)
  }, [order])

  useEffect(() => {
    if (aim?.by !== 'slider') return
    const timer = setTimeout(() => send({type: 'settled'}), SETTLE_MS)
    return () => clearTimeout(timer)
  }, [aim])

  return {
    player,
    send,
    video: {
      ref,
      paused: !player.playing,
      muted: player.muted,
      ignoreSilentSwitch: 'ignore',
      onLoadStart: () => send({type: 'loadStart'}),
      onLoad: duration => send({type: 'loaded', duration}),
      onBuffer: busy => send({type: 'buffering', busy}),
      onProgress: time => send({type: 'progress', time}),
      onEnd: () => send({type: 'ended'}),
      onError: () => send({type: 'failed'}),
      onAudioBecomingNoisy() {
        if (!player.muted) send({type: 'pause'})
      },
    },
  }
}
