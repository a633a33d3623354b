import type {PictureSource} from '@app/runtime/remotePictures'
import {WithTheme} from './WithTheme'

export interface PlanPictures {
  card: PictureSource
  /** Behind the grade's name at the card's corner; without it the card has none. */
  marker?: PictureSource | undefined
}

const drawn = ['basic', 'plus', 'entry', 'pro']

/** The pictures of a plan's card. Grades that have none of their own look like Starter. */
export function planPictures(grade = ''): PlanPictures {
  const {cardImage, markerIcon} = WithTheme(drawn.includes(grade.toLowerCase()) ? grade : 'starter')
  return {card: cardImage, marker: markerIcon}
}
