import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {WithTheme} from './WithTheme'

export interface PlanImages {
  card: RemoteImageSource
  /** Background of the grade's name in the card's corner. Without it, the name isn't shown. */
  marker?: RemoteImageSource | undefined
}

const gradesWithImages = ['basic', 'plus', 'entry', 'pro']

/** Returns the images of a plan card. Grades without images of their own use those of Starter. */
export function getPlanImages(grade = ''): PlanImages {
  const hasOwnImages = gradesWithImages.includes(grade.toLowerCase())
  const {cardImage, markerIcon} = WithTheme(hasOwnImages ? grade : 'starter')
  return {card: cardImage, marker: markerIcon}
}
