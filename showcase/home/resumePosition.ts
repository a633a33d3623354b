import type {Player} from '../common/playerReducer'

/** Where a product's page takes a card's film up: where it stands, unless that is its beginning or its end. */
export const resumePosition = ({shown, position, duration}: Player): number =>
  shown && position > 0 && position < duration - 0.5 ? position : 0
