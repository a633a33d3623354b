import type {Place} from './journey'

interface ShownFilm {
  /** File name of the video. */
  name: string
  isPlaying: boolean
  /** Playback position in seconds. */
  time: number
  isMuted: boolean
}

/** Returns all videos in `place`, playing or paused. */
export const filmsOf = (place: Place): Promise<ShownFilm[]> =>
  place.locator('video').evaluateAll(films =>
    (films as HTMLVideoElement[]).map(({src, paused, currentTime, muted}) => ({
      name: src.replace(/.*\//, ''),
      isPlaying: !paused,
      time: currentTime,
      isMuted: muted,
    })),
  )

export const playing = async (place: Place): Promise<ShownFilm[]> =>
  (await filmsOf(place)).filter(({isPlaying}) => isPlaying)

/** Returns the position of the playing video in seconds, or -1 if none is playing. */
export const playingAt = async (place: Place): Promise<number> => (await playing(place))[0]?.time ?? -1

/** Seeks the playing video to `time` in seconds, so that a test doesn't have to wait for it. */
export const jump = (place: Place, time: number): Promise<void> =>
  place.locator('video').evaluateAll((films, time) => {
    for (const film of films as HTMLVideoElement[]) if (!film.paused) film.currentTime = time
  }, time)
