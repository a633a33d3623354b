import {StyleSheet} from 'react-native'
import {Film} from '../common/Film'
import type {FilmState} from '../common/useFilm'
import {ControlsBar} from './ControlsBar'

export interface ProductFilmProps {
  film: FilmState
  /** URL of the video, or empty to unload it. */
  uri: string
  cover: string
  size: {width: number; height: number}
  onFullScreen(): void
}

/** The product's video with its playback controls. */
export function ProductFilm({film, uri, cover, size, onFullScreen}: ProductFilmProps) {
  const {player, send} = film
  const toggle = () => send({type: player.playing ? 'pause' : 'play'})
  return (
    <Film
      film={film}
      uri={uri}
      cover={cover}
      hasControls={player.shown}
      onPress={toggle}
      playId="m_orvelItem_centerplay_nhMvB"
      retryId="m_orvelItem_retry_error"
      style={[styles.film, size]}
    >
      {player.shown && <ControlsBar film={film} onToggle={toggle} onFullScreen={onFullScreen} />}
    </Film>
  )
}

const styles = StyleSheet.create({film: {borderRadius: 15}})
