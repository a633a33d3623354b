import type {ConditionItem} from '../../core/types'
import type {SceneDraft} from './sceneDraft'

export type SaveBlocker = 'condition' | 'action' | 'unchanged' | 'place' | 'name'

/** Returns the first reason why a draft can't be saved, if any. The OK button is then dimmed, but stays enabled. */
export function getSaveBlocker(draft: SceneDraft): SaveBlocker | undefined {
  const {id, smartType, conditionList, actionList, edited, name, picture} = draft
  if (smartType === 'auto' && !conditionList.length) return 'condition'
  if (!actionList.length) return 'action'
  // A new scene can be saved as it was proposed, without any changes.
  if (id !== undefined && !edited) return 'unchanged'
  if (smartType === 'auto' && findConditionWithoutPlace(draft)) return 'place'
  if (id !== undefined && !(name && picture)) return 'name'
  return undefined
}

/** Returns the first condition whose place is missing or incomplete. */
export const findConditionWithoutPlace = ({conditionList}: Pick<SceneDraft, 'conditionList'>) =>
  conditionList.find(isWithoutPlace)

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

const isWithoutPlace = ({entityType, properties}: ConditionItem) =>
  (entityType === 'GEOINTO' || entityType === 'GEOOUTOF') &&
  [properties.address, properties.latitude, properties.longitude].some(isEmpty)
