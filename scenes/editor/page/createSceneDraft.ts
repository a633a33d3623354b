import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {uuid2} from '@app/runtime/utils/uuid2'
import dayjs from 'dayjs'
import {wholeWeek} from '../../common/time/effectivePeriod'
import {parseScene} from '../../core/parseScene'
import type {ActionItem, Id, SceneInfo} from '../../core/types'
import {hasSchedule, type SceneDraft} from './sceneDraft'

interface SceneDraftOptions {
  /** Whether the scene comes from the agent. A missing name or image then gets a default. */
  isFromAgent: boolean
  /** Name of the phone's time zone. */
  zone: string
  /** Whether a new scene is on the host app's homepage by default. */
  showHomepage?: boolean
}

/** Creates the editor's draft from a saved scene, or from the initial data of a new one. */
export function createSceneDraft(
  record: unknown,
  {isFromAgent, zone, showHomepage = false}: SceneDraftOptions,
): SceneDraft {
  const scene = parseScene(record)
  const id = getSavedId(scene)
  const {name, picture} = isFromAgent ? getNameAndPicture(scene) : scene
  const isScheduled = hasSchedule(scene)
  const savedPeriod = scene.precondition ? scene.precondition.effectiveTime : undefined

  const hasConditions = scene.conditionList.length > 0 || scene.statusConditionList.length > 0
  // The condition was set before the editor opened, so ask before the user loses it.
  const isNewWithConditions = id === undefined && hasConditions
  // If the phone's time zone has changed since the last save, allow saving again, so that the server gets the zone in
  // which the schedule is now shown.
  const hasTimeZoneChanged = isScheduled && !isMainland() && scene.areaName !== zone
  return {
    ...scene,
    id,
    name,
    picture,
    showHomepage: scene.showHomepage || showHomepage,
    conditionList: withRenderKeys(scene.conditionList),
    statusConditionList: withRenderKeys(scene.statusConditionList),
    actionList: toActionRows(scene.actionList),
    // A scheduled scene has no period. If its schedule is removed, the period starts as the whole week.
    effectiveTime: isScheduled ? wholeWeek : (savedPeriod ?? wholeWeek),
    edited: isNewWithConditions || hasTimeZoneChanged,
  }
}

/** Returns a scene's ID. A new scene has none, or 0. */
function getSavedId({id}: SceneInfo): Id | undefined {
  const isNew = !id || isSameId(id, 0)
  return isNew ? undefined : id
}

/** Returns a scene's name and image, or default ones. */
function getNameAndPicture({name, picture}: SceneInfo) {
  const defaultName = `${t('smart_scene')}-${dayjs().format('HHmmss')}`
  const defaultPicture = isMainland() ? 'home_control_icon_huijia' : 'smart_mode_home'
  return {name: name || defaultName, picture: picture || defaultPicture}
}

/** Converts the server's actions to rows. Drops the pauses listed between them, as each action has its own delay. */
export const toActionRows = (actions: readonly ActionItem[]): ActionItem[] =>
  withRenderKeys(actions.filter(({entityType}) => String(entityType) !== 'DELAYTIME'))

/** Gives each row a unique key. */
const withRenderKeys = <T extends object>(items: readonly T[] = []): T[] =>
  items.map(item => ({...item, renderKey: uuid2()}))
