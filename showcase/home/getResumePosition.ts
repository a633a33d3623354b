import type {PlayerState} from '../common/createPlayerReducer'

/** Returns the position at which the next screen resumes a card's video, or 0 to play it from the start. */
export const getResumePosition = ({shown, position, duration}: PlayerState): number =>
  shown && position > 0 && position < duration - 0.5 ? position : 0
