import {t} from '@app/runtime/i18n/t'
import type {AppState} from './appModel'
import type {SmartType} from './types'

export type ScreenFamily = {familyId: string; familyName: string; role: string}
type FamilyFields = Pick<AppState, 'familyId' | 'familyName' | 'role' | 'bizFamilyId' | 'bizFamilyName' | 'bizRole'>

/** Returns the home that a screen is for: the one in the launch parameters, else the user's current one. */
export function getScreenFamily(app: FamilyFields): ScreenFamily {
  const {familyId, familyName, role, bizFamilyId, bizFamilyName, bizRole} = app
  if (!bizFamilyId || String(bizFamilyId) === '-1') return {familyId, familyName, role}
  return {familyId: bizFamilyId, familyName: bizFamilyName, role: bizRole || 'member'}
}

/** Whether an ID belongs to a home. Users without any home have "-1". */
export const isHomeId = (familyId: string | undefined): familyId is string =>
  Boolean(familyId) && String(familyId) !== '-1'

/** Returns a home's display name, with a leading space in RTL layouts. */
export const formatFamilyName = (name: string | undefined, isRTL: boolean): string =>
  name ? (isRTL ? ` ${name}` : name) : t('home_name')

/** Whether a role may create, change and delete scenes. All members may run them and turn them on and off. */
export const canEdit = (role: string | undefined): boolean => role === 'owner' || role === 'admin'

const MAX_SCENES_PER_TYPE = 30

/** Whether a home can have another scene of this type. */
export const canAddScene = (smartType: SmartType, counts: {sceneCount?: number; autoCount?: number} = {}): boolean =>
  ((smartType === 'scene' ? counts.sceneCount : counts.autoCount) ?? 0) < MAX_SCENES_PER_TYPE
