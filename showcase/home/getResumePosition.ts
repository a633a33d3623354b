import type {PlayerState} from '../common/createPlayerReducer'

/**
 * Returns the position at which the next screen resumes a card's video, or 0 to play it from the start. A video in its
 * last half second counts as ended.
 */
export function getResumePosition({shown, position, duration, startAt = 0}: PlayerState): number {
  // After a return to the home screen, the duration is unknown until the video has loaded again.
  if (duration === 0) return startAt
  const isPartlyWatched = position > 0 && position < duration - 0.5
  return shown && isPartlyWatched ? position : 0
}
