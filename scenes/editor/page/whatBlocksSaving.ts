import type {ConditionItem} from '../../core/types'
import type {Draft} from './draft'

export type SaveBlock = 'condition' | 'action' | 'unchanged' | 'place' | 'name'

/**
 * Returns the first reason why a draft can't be saved. It dims the OK button, and tapping OK tells the user the reason.
 */
export function whatBlocksSaving(draft: Draft): SaveBlock | undefined {
  const {id, smartType, conditionList, actionList, edited, name, picture} = draft
  if (smartType === 'auto' && !conditionList.length) return 'condition'
  if (!actionList.length) return 'action'
  // A scene prepared by the opener can be saved without further changes.
  if (id !== undefined && !edited) return 'unchanged'
  if (smartType === 'auto' && placeless(draft)) return 'place'
  if (id !== undefined && !(name && picture)) return 'name'
  return undefined
}

/** Returns the first condition whose place is missing. */
export const placeless = ({conditionList}: Pick<Draft, 'conditionList'>) => conditionList.find(isWithoutPlace)

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

const isWithoutPlace = ({entityType, properties}: ConditionItem) =>
  (entityType === 'GEOINTO' || entityType === 'GEOOUTOF') &&
  [properties.address, properties.latitude, properties.longitude].some(isEmpty)
