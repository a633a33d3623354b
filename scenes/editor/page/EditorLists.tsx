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

/** Rows that fit on a screen. */
const SCREEN = 9

/** What starts the scene and what it does. A tap opens a row, in edit mode it chooses it. */
export function EditorLists({draft, dispatch, sheet, items, isFromAgent}: EditorListsProps) {
  const {smartType, matchType, rearranged} = draft
  const {conditionList, actionList} = rearranged ?? draft
  const isEditMode = rearranged !== undefined

  const common = <R extends ConditionItem | ActionItem>(list: ListName, open: (row: R) => void) => ({
    chosen: rearranged?.chosen ?? [],
    isEditMode,
    isAgentInnerRN: isFromAgent,
    openDeleteModal: (row: R) => sheet.open({name: 'delete', list, key: keyOf(row)}),
    onPress: (row: R) => (isEditMode ? dispatch({type: 'choose', key: keyOf(row)}) : open(row)),
    // In edit mode the list itself takes a held row up.
    onLongPress: () => isEditMode || dispatch({type: 'rearrange'}),
    onLift: () => dispatch({type: 'lifted', list}),
    onReorder: (rows: R[]) => dispatch({type: 'reorder', list, items: rows}),
  })
  return (
    <View style={styles.lists}>
      {smartType === 'auto' && (
        <ConditionList
          {...common<ConditionItem>('conditionList', items.openCondition)}
          atOnce={SCREEN}
          conditionList={conditionList}
          matchType={matchType}
          matchTypeVisible={sheet.isOpen && sheet.sheet?.name === 'matchType'}
          openMatchTypeModal={() => sheet.open({name: 'matchType'})}
          openConditionModal={() => sheet.open({name: 'conditionKinds'})}
        />
      )}
      <ActionList
        {...common<ActionItem>('actionList', items.openAction)}
        atOnce={Math.max(0, SCREEN - conditionList.length)}
        actionList={actionList}
        smartType={smartType}
        openDelayModal={row => sheet.open({name: 'delay', key: keyOf(row)})}
        openActionModal={() => (isFromAgent ? items.openAgentAction() : sheet.open({name: 'actionKinds'}))}
        deleteProperty={(row, property, channelId) =>
          dispatch({type: 'removeProperty', key: keyOf(row), property, channelId})
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({lists: {marginHorizontal: 12.5}})
