import type {PictureSource} from '@app/runtime/remotePictures'
import {WithTheme} from './WithTheme'

export interface PlanPictures {
  card: PictureSource
  /** Background of the grade's name in the card's corner. Without it, the name isn't shown. */
  marker?: PictureSource | undefined
}

const drawn = ['basic', 'plus', 'entry', 'pro']

/** Returns the images of a plan card. Grades without images of their own look like Starter. */
export function planPictures(grade = ''): PlanPictures {
  const {cardImage, markerIcon} = WithTheme(drawn.includes(grade.toLowerCase()) ? grade : 'starter')
  return {card: cardImage, marker: markerIcon}
}
