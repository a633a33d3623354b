import {t} from '@app/runtime/i18n/t'
import type {AppState} from './appModel'
import type {SmartType} from './types'

export type CurrentFamily = {familyId: string; familyName: string; role: string}
type FamilyFields = Pick<AppState, 'familyId' | 'familyName' | 'role' | 'bizFamilyId' | 'bizFamilyName' | 'bizRole'>

/** The family that a screen works for: the one that the opener named, else the user's current one. */
export function currentFamily(app: FamilyFields): CurrentFamily {
  const {familyId, familyName, role, bizFamilyId, bizFamilyName, bizRole} = app
  if (!bizFamilyId || String(bizFamilyId) === '-1') return {familyId, familyName, role}
  return {familyId: bizFamilyId, familyName: bizFamilyName, role: bizRole || 'member'}
}

/** Whether there is a family to ask the server about: somebody without any home has "-1". */
export const isHome = (familyId: string | undefined): familyId is string =>
  Boolean(familyId) && String(familyId) !== '-1'

/** A family's name as it is shown; written from right to left, a blank goes in front. */
export const familyTitle = (name: string | undefined, isRTL: boolean): string =>
  name ? (isRTL ? ` ${name}` : name) : t('home_name')

/** Creating, changing and deleting scenes; every member may run and switch them. */
export const canEdit = (role: string | undefined): boolean => role === 'owner' || role === 'admin'

const MOST_OF_A_KIND = 30

/** Whether a family may have one more scene of a kind. */
export const hasRoomFor = (smartType: SmartType, counts: {sceneCount?: number; autoCount?: number} = {}): boolean =>
  ((smartType === 'scene' ? counts.sceneCount : counts.autoCount) ?? 0) < MOST_OF_A_KIND
