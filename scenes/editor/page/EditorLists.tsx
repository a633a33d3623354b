import {useStableHandlers} from '@app/ui/useStableHandlers'
import type {Dispatch} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ActionItem, ConditionItem} from '../../core/types'
import {ActionList} from '../rows/ActionList'
import {ConditionList} from '../rows/ConditionList'
import {keyOf} from '../rows/editedRows'
import type {Draft, DraftAction, ListName} from './draft'
import type {useItemScreens} from './useItemScreens'
import type {useSheet} from './useSheet'

interface EditorListsProps {
  draft: Draft
  dispatch: Dispatch<DraftAction>
  sheet: ReturnType<typeof useSheet>
  items: ReturnType<typeof useItemScreens>
  isFromAgent: boolean
}

/** Number of rows that fit on a screen. */
const SCREEN = 9

/** Lists of a scene's conditions and actions. Tapping a row opens it or, in edit mode, selects it. */
export function EditorLists({draft, dispatch, sheet, items, isFromAgent}: EditorListsProps) {
  const {smartType, matchType, rearranged} = draft
  const {conditionList, actionList} = rearranged?.lists ?? draft
  const isEditMode = rearranged !== undefined

  const choose = (row: ConditionItem | ActionItem) => dispatch({type: 'choose', key: keyOf(row)})
  const on = useStableHandlers({
    pressCondition: (row: ConditionItem) => (isEditMode ? choose(row) : items.openCondition(row)),
    pressAction: (row: ActionItem) => (isEditMode ? choose(row) : items.openAction(row)),
    // In edit mode, the list itself handles the long press and starts dragging the row.
    hold: () => isEditMode || dispatch({type: 'rearrange'}),
    openDelay: (row: ActionItem) => sheet.open({name: 'delay', key: keyOf(row)}),
    deleteProperty: (row: ActionItem, property: string, channelId?: string) =>
      dispatch({type: 'removeProperty', key: keyOf(row), property, channelId}),
  })
  const common = (list: ListName) => ({
    chosen: rearranged?.chosen ?? [],
    isEditMode,
    isAgentInnerRN: isFromAgent,
    onLongPress: on.hold,
    openDeleteModal: (row: ConditionItem | ActionItem) => sheet.open({name: 'delete', list, key: keyOf(row)}),
    onLift: () => dispatch({type: 'lifted', list}),
    onReorder: (rows: (ConditionItem | ActionItem)[]) => dispatch({type: 'reorder', list, items: rows}),
  })
  return (
    <View style={styles.lists}>
      {smartType === 'auto' && (
        <ConditionList
          {...common('conditionList')}
          onPress={on.pressCondition}
          atOnce={SCREEN}
          conditionList={conditionList}
          matchType={matchType}
          matchTypeVisible={sheet.isOpen && sheet.sheet?.name === 'matchType'}
          openMatchTypeModal={() => sheet.open({name: 'matchType'})}
          openConditionModal={() => sheet.open({name: 'conditionKinds'})}
        />
      )}
      <ActionList
        {...common('actionList')}
        onPress={on.pressAction}
        atOnce={Math.max(0, SCREEN - conditionList.length)}
        actionList={actionList}
        smartType={smartType}
        openDelayModal={on.openDelay}
        openActionModal={() => (isFromAgent ? items.openAgentAction() : sheet.open({name: 'actionKinds'}))}
        deleteProperty={on.deleteProperty}
      />
    </View>
  )
}

const styles = StyleSheet.create({lists: {marginHorizontal: 12.5}})
