import type {PlayerState} from '../common/createPlayerReducer'

/** Returns the position at which the product screen resumes a card's video, or 0 if it is at its start or end. */
export const getResumePosition = ({shown, position, duration}: PlayerState): number =>
  shown && position > 0 && position < duration - 0.5 ? position : 0
