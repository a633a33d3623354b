import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {t} from '@app/runtime/i18n/t'
import {type AppState, readApp, useApp} from './appModel'
import type {SmartType} from './types'

/** Value of `familyId` for a user without a home. */
export const NO_HOME_ID = '-1'

export type ScreenFamily = {familyId: string; familyName: string; role: string}
type FamilyFields = Pick<AppState, 'familyId' | 'familyName' | 'role' | 'bizFamilyId' | 'bizFamilyName' | 'bizRole'>

/** Returns the home that a screen is for: the one in the launch parameters, else the user's current one. */
export function getScreenFamily(app: FamilyFields): ScreenFamily {
  const {familyId, familyName, role, bizFamilyId, bizFamilyName, bizRole} = app
  if (!isHomeId(bizFamilyId)) return {familyId, familyName, role}
  return {familyId: bizFamilyId, familyName: bizFamilyName, role: bizRole || 'member'}
}

/** Returns the home that a screen is for at the time of the call. */
export const readScreenFamily = (): ScreenFamily => getScreenFamily(readApp())

/** Whether an ID belongs to a home. */
export const isHomeId = (familyId: string | undefined): familyId is string =>
  Boolean(familyId) && String(familyId) !== NO_HOME_ID

/** Returns whether the user has a home. */
export const useHasHome = (): boolean => useApp(app => app.familyId !== NO_HOME_ID)

/** Returns a home's display name, with a leading space in RTL layouts. A home without a name gets the default one. */
export function formatFamilyName(name: string | undefined): string {
  if (!name) return t('home_name')
  return isRightToLeft() ? ` ${name}` : name
}

/** Whether a role may create, change and delete scenes. All members may run them and turn them on and off. */
export const canEdit = (role: string | undefined): boolean => role === 'owner' || role === 'admin'

const MAX_SCENES_PER_TYPE = 30

/** Whether a home can have another scene of this type. */
export function canAddScene(smartType: SmartType, counts: {sceneCount?: number; autoCount?: number} = {}): boolean {
  const count = smartType === 'scene' ? counts.sceneCount : counts.autoCount
  return (count ?? 0) < MAX_SCENES_PER_TYPE
}
