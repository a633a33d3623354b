import type {Place} from './journey'

interface ShownFilm {
  /** Of its file. */
  name: string
  isPlaying: boolean
  /** Seconds. */
  time: number
  isMuted: boolean
}

/** The films that a place holds, whether they play or not. */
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

/** Seconds at which the film stands that plays; -1 without one. */
export const playingAt = async (place: Place): Promise<number> => (await playing(place))[0]?.time ?? -1

/** Lets the film that plays jump, as if so much time had passed. */
export const jump = (place: Place, time: number): Promise<void> =>
  place.locator('video').evaluateAll((films, time) => {
    for (const film of films as HTMLVideoElement[]) if (!film.paused) film.currentTime = time
  }, time)
