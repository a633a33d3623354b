import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {openTarget} from '@app/runtime/screen/openTarget'
import type {Dispatch} from 'react'
import {startModule, updateGeofence} from '../../core/bridge'
import type {Routes, SceneNavigation} from '../../core/routes'
import {storage} from '../../core/storage'
import type {ActionItem, ConditionItem} from '../../core/types'
import {type OpenRow, useOpenRows} from '../rows/useOpenRows'
import type {ItemKind} from '../sheets/itemKind'
import type {Draft, DraftAction, ListName} from './draft'
import {
  actionDestination,
  agentActionDestination,
  conditionDestination,
  type Destination,
  newItemDestination,
} from './itemRoutes'
import {useAnswers} from './useAnswers'

interface Editor {
  draft: Draft
  dispatch: Dispatch<DraftAction>
  navigation: SceneNavigation
  isFromAgent: boolean
}

/** Opens the screens that create and edit conditions and actions, and handles their results. */
export function useItemScreens({draft, dispatch, navigation, isFromAgent}: Editor) {
  const rows = useOpenRows<ListName>(dispatch)
  useAnswers({actionList: draft.actionList, rows, dispatch, navigation})

  async function choosePlace(row: OpenRow, asked: {entityType: string}) {
    // The host rejects the call if the user goes back without choosing a place.
    const place = await updateGeofence<Record<string, unknown> | undefined>(asked).catch(() => undefined)
    if (!place) return
    const {entityType, ...properties} = {entityType: asked.entityType, ...place}
    rows.answer('conditionList', row, {entityType, properties} as ConditionItem)
  }

  async function go(destination: Destination | undefined, row: OpenRow) {
    if (!destination) return
    if ('place' in destination) return choosePlace(row, destination.place)
    if ('panel' in destination) {
      await storage.save('selectedPanelInfo', destination.device)
      await startModule(destination.panel)
      return
    }
    if (destination.route.startsWith('Weather')) await storage.save('conditionType', 'trigger')
    openTarget<Routes>(navigation, destination)
  }

  const open = (list: ListName, destination: Destination | undefined, item?: ConditionItem | ActionItem) =>
    void rows
      .begin(list, draft[list], item)
      .then(row => go(destination, row))
      .catch(failure => {
        reportError(failure)
        Toast.info(t('loaded_failure_and_retry'))
      })

  return {
    openCondition: (item: ConditionItem) => open('conditionList', conditionDestination(item, draft.smartType), item),
    openAction: (item: ActionItem) => open('actionList', actionDestination(item, draft, isFromAgent), item),
    /** Opens the screen that creates a condition of the chosen kind. */
    openConditionKind: (kind: ItemKind) => open('conditionList', newItemDestination(kind, draft)),
    openActionKind: (kind: ItemKind) => open('actionList', newItemDestination(kind, draft)),
    /** Opens the screen that adds an action to the agent's scene, by default for the device that triggers it. */
    openAgentAction: () => open('actionList', agentActionDestination(draft)),
  }
}
