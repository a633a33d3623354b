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
  /** The agent proposes the scene: it has a name and a picture at once. */
  isFromAgent: boolean
  /** Name of the phone's time zone. */
  zone: string
  /** For a new scene. */
  showHomepage?: boolean
}

/** Takes a scene into the editor: a saved one, a new one, or what an opener has put together. */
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
      // Saving it again tells the server the zone that its schedule is shown in.
      (isScheduled && !isMainland() && scene.areaName !== zone),
  }
}

/** The server also lists the pauses between actions, which are told by the actions' own delays. */
export const actionRows = (actions: readonly ActionItem[]): ActionItem[] =>
  withKeys(actions.filter(({entityType}) => String(entityType) !== 'DELAYTIME'))

/** Every row gets a key of its own. */
const withKeys = <T extends object>(items: readonly T[] = []): T[] => items.map(item => ({...item, renderKey: uuid2()}))
