import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {sameId} from '@app/runtime/read/sameId'
import {uuid2} from '@app/runtime/utils/uuid2'
import dayjs from 'dayjs'
import {wholeWeek} from '../../common/time/effectivePeriod'
import {readScene} from '../../core/readScene'
import type {ActionItem} from '../../core/types'
import {type Draft, hasSchedule} from './draft'

interface Opening {
  /** Whether the scene comes from the agent. It then gets a default name and image. */
  isFromAgent: boolean
  /** Name of the phone's time zone. */
  zone: string
  /** Whether a new scene starts out on the homepage. */
  showHomepage?: boolean
}

/** Creates the editor's draft from a saved scene, a new one or one prepared by the opener. */
export function openDraft(record: unknown, {isFromAgent, zone, showHomepage = false}: Opening): Draft {
  const scene = readScene(record)
  const id = sameId(scene.id, 0) ? undefined : scene.id || undefined
  const isScheduled = hasSchedule(scene)
  const period = scene.precondition ? scene.precondition.effectiveTime : undefined
  return {
    ...scene,
    id,
    name: scene.name || (isFromAgent ? `${t('smart_scene')}-${dayjs().format('HHmmss')}` : ''),
    picture: scene.picture || (isFromAgent ? (isMainland() ? 'home_control_icon_huijia' : 'smart_mode_home') : ''),
    showHomepage: scene.showHomepage || showHomepage,
    conditionList: withKeys(scene.conditionList),
    statusConditionList: withKeys(scene.statusConditionList),
    actionList: actionRows(scene.actionList),
    effectiveTime: (!isScheduled && period) || wholeWeek,
    edited:
      (id === undefined && scene.conditionList.length + (scene.statusConditionList?.length ?? 0) > 0) ||
      // If the phone's time zone has changed since the last save, allow saving again, so that the server gets the zone
      // in which the schedule is now shown.
      (isScheduled && !isMainland() && scene.areaName !== zone),
  }
}

/**
 * Converts the server's actions to rows. Drops the pauses that it lists between them, as each action has its own delay.
 */
export const actionRows = (actions: readonly ActionItem[]): ActionItem[] =>
  withKeys(actions.filter(({entityType}) => String(entityType) !== 'DELAYTIME'))

/** Gives each row a unique key. */
const withKeys = <T extends object>(items: readonly T[] = []): T[] => items.map(item => ({...item, renderKey: uuid2()}))
