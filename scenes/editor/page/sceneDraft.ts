import type {ActionItem, ConditionItem, Delay, EffectivePeriod, Id, SceneInfo} from '../../core/types'
import {type EditedListsAction, type EditModeState, editedListsReducer} from '../rows/editedLists'
import {getRowKey, withoutRows} from '../rows/editedRows'
import {withoutProperty} from './withoutProperty'

export type ItemLists = Pick<SceneInfo, 'conditionList' | 'actionList'>
export type ItemListName = keyof ItemLists

/** A scene while it is being edited. */
export type SceneDraft = SceneInfo & {
  /** Neither shown nor saved while the scene has a schedule. */
  effectiveTime: EffectivePeriod
  /** Whether there are unsaved changes. */
  edited: boolean
  /** Rearranged lists and selected rows. Undefined outside edit mode. */
  editModeState?: EditModeState<ItemLists> | undefined
}

type Field = 'name' | 'picture' | 'showHomepage' | 'matchType' | 'statusMatchType' | 'statusConditionList'

export type SceneDraftAction =
  | {type: 'changed'; fields: Partial<Pick<SceneDraft, Field | 'effectiveTime'>>}
  | {type: 'loaded'; detail: Partial<SceneInfo>}
  /** `sent` is the draft that was sent to the server. */
  | {type: 'saved'; id: Id; sent: SceneDraft}
  | {type: 'delayChanged'; key: string; delay: Delay}
  | {type: 'removed'; list: ItemListName; key: string}
  | EditedListsAction<ItemListName>
  | RemovePropertyAction

/** Removes a setting of an action. Ignored outside edit mode. */
interface RemovePropertyAction {
  type: 'removeProperty'
  key: string
  property: string
  channelId?: string | undefined
}

export const hasSchedule = ({conditionList}: Pick<ItemLists, 'conditionList'>): boolean =>
  conditionList.some(item => item.entityType === 'TIMING')

export function sceneDraftReducer(draft: SceneDraft, action: SceneDraftAction): SceneDraft {
  const {conditionList, actionList, edited, editModeState} = draft
  switch (action.type) {
    case 'changed':
      return edit(draft, action.fields)
    case 'loaded':
      return {...draft, ...action.detail}
    case 'saved':
      return {...draft, id: action.id, edited: !isSame(draft, action.sent)}
    case 'delayChanged':
      return edit(draft, {
        actionList: actionList.map(item => (getRowKey(item) === action.key ? {...item, delay: action.delay} : item)),
      })
    case 'removed':
      return edit(draft, {[action.list]: withoutRows<ConditionItem | ActionItem>(draft[action.list], [action.key])})
    case 'removeProperty':
      if (!editModeState) return draft
      return {...draft, editModeState: removeProperty(editModeState, action)}
    default: {
      // Results from other screens, and all other changes in edit mode.
      const state = {lists: {conditionList, actionList}, edited, editModeState}
      const next = editedListsReducer<ItemLists>(state, action)
      if (next === state) return draft
      return {...draft, ...next.lists, edited: next.edited, editModeState: next.editModeState}
    }
  }
}

function removeProperty(
  {lists, chosen}: EditModeState<ItemLists>,
  {key, property, channelId}: RemovePropertyAction,
): EditModeState<ItemLists> {
  const actionList = lists.actionList.flatMap(item =>
    getRowKey(item) === key ? withoutProperty(item, property, channelId) : [item],
  )
  // An action is removed with its last property, and is then no longer selected.
  const isRemoved = !actionList.some(item => getRowKey(item) === key)
  return {lists: {...lists, actionList}, chosen: isRemoved ? chosen.filter(other => other !== key) : chosen}
}

/**
 * Whether the draft is still the one that was sent. A result from another screen may have changed it during the save.
 */
const isSame = (draft: SceneDraft, sent: SceneDraft) =>
  (Object.keys(draft) as (keyof SceneDraft)[]).every(field => field === 'edited' || draft[field] === sent[field])

/** Applies a change made by the user and marks the draft as edited. */
const edit = (draft: SceneDraft, fields: Partial<SceneDraft>): SceneDraft => ({...draft, ...fields, edited: true})
