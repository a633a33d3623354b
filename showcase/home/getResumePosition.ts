import type {PlayerState} from '../common/createPlayerReducer'

/** Returns the position at which the next screen resumes a card's video, or 0 to play it from the start. */
export function getResumePosition({shown, position, duration}: PlayerState): number {
  const isPartlyWatched = position > 0 && position < duration - 0.5
  return shown && isPartlyWatched ? position : 0
}
