import type {ConditionItem} from '../../core/types'
import type {Draft} from './draft'

export type SaveBlock = 'condition' | 'action' | 'unchanged' | 'place' | 'name'

/** The first thing that keeps a draft from being saved. It dims OK, and a tap on OK tells it. */
export function whatBlocksSaving(draft: Draft): SaveBlock | undefined {
  const {id, smartType, conditionList, actionList, edited, name, picture} = draft
  if (smartType === 'auto' && !conditionList.length) return 'condition'
  if (!actionList.length) return 'action'
  // What an opener has put together can be saved as it is.
  if (id !== undefined && !edited) return 'unchanged'
  if (smartType === 'auto' && placeless(draft)) return 'place'
  if (id !== undefined && !(name && picture)) return 'name'
  return undefined
}

/** The condition that still lacks its place. */
export const placeless = ({conditionList}: Pick<Draft, 'conditionList'>) => conditionList.find(isWithoutPlace)

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

const isWithoutPlace = ({entityType, properties}: ConditionItem) =>
  (entityType === 'GEOINTO' || entityType === 'GEOOUTOF') &&
  [properties.address, properties.latitude, properties.longitude].some(isEmpty)
