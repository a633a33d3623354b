import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {uuid2} from '@app/runtime/utils/uuid2'
import dayjs from 'dayjs'
import {wholeWeek} from '../../common/time/effectivePeriod'
import {parseScene} from '../../core/parseScene'
import type {ActionItem} from '../../core/types'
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
  const id = isSameId(scene.id, 0) ? undefined : scene.id || undefined
  const isScheduled = hasSchedule(scene)
  const period = scene.precondition ? scene.precondition.effectiveTime : undefined
  return {
    ...scene,
    id,
    name: scene.name || (isFromAgent ? `${t('smart_scene')}-${dayjs().format('HHmmss')}` : ''),
    picture: scene.picture || (isFromAgent ? (isMainland() ? 'home_control_icon_huijia' : 'smart_mode_home') : ''),
    showHomepage: scene.showHomepage || showHomepage,
    conditionList: withRenderKeys(scene.conditionList),
    statusConditionList: withRenderKeys(scene.statusConditionList),
    actionList: toActionRows(scene.actionList),
    effectiveTime: (!isScheduled && period) || wholeWeek,
    edited:
      (id === undefined && scene.conditionList.length + (scene.statusConditionList?.length ?? 0) > 0) ||
      // If the phone's time zone has changed since the last save, allow saving again, so that the server gets the zone
      // in which the schedule is now shown.
      (isScheduled && !isMainland() && scene.areaName !== zone),
  }
}

/** Converts the server's actions to rows. Drops the pauses listed between them, as each action has its own delay. */
export const toActionRows = (actions: readonly ActionItem[]): ActionItem[] =>
  withRenderKeys(actions.filter(({entityType}) => String(entityType) !== 'DELAYTIME'))

/** Gives each row a unique key. */
const withRenderKeys = <T extends object>(items: readonly T[] = []): T[] =>
  items.map(item => ({...item, renderKey: uuid2()}))
