import {useStableHandlers} from '@app/ui/useStableHandlers'
import {StyleSheet, View} from 'react-native'
import type {ActionItem, ConditionItem} from '../../core/types'
import {ActionList} from '../rows/ActionList'
import {ConditionList} from '../rows/ConditionList'
import {getRowKey} from '../rows/editedRows'
import type {ItemListName} from './sceneDraft'
import type {Editor} from './useEditor'

/** Number of rows that fit on a screen. */
const ROWS_PER_SCREEN = 9

/** Lists of a scene's conditions and actions. Tapping a row opens it or, in edit mode, selects it. */
export function EditorLists({editor}: {editor: Editor}) {
  const {draft, dispatch, sheet, itemScreens, isFromAgent} = editor
  const {smartType, matchType, editModeState} = draft
  const {conditionList, actionList} = editModeState?.lists ?? draft
  const isEditMode = editModeState !== undefined

  const choose = (row: ConditionItem | ActionItem) => dispatch({type: 'choose', key: getRowKey(row)})
  // The rows are memoized, so their handlers must stay the same between renders.
  const handlers = useStableHandlers({
    pressCondition(row: ConditionItem) {
      if (isEditMode) choose(row)
      else void itemScreens.openCondition(row)
    },
    pressAction(row: ActionItem) {
      if (isEditMode) choose(row)
      else void itemScreens.openAction(row)
    },
    longPress: () => dispatch({type: 'enterEditMode'}),
    openDelay: (row: ActionItem) => sheet.open({name: 'delay', key: getRowKey(row)}),
    deleteProperty: (row: ActionItem, property: string, channelId?: string) =>
      dispatch({type: 'removeProperty', key: getRowKey(row), property, channelId}),
  })
  function openActionModal() {
    if (isFromAgent) void itemScreens.openAgentAction()
    else sheet.open({name: 'actionKinds'})
  }
  const getCommonProps = (list: ItemListName) => ({
    chosen: editModeState?.chosen ?? [],
    isEditMode,
    isAgentInnerRN: isFromAgent,
    onLongPress: handlers.longPress,
    openDeleteModal: (row: ConditionItem | ActionItem) => sheet.open({name: 'delete', list, key: getRowKey(row)}),
    onDragStart: () => dispatch({type: 'dragStarted', list}),
    onReorder: (rows: (ConditionItem | ActionItem)[]) => dispatch({type: 'reorder', list, items: rows}),
  })
  return (
    <View style={styles.lists}>
      {smartType === 'auto' && (
        <ConditionList
          {...getCommonProps('conditionList')}
          onPress={handlers.pressCondition}
          initialRowCount={ROWS_PER_SCREEN}
          conditionList={conditionList}
          matchType={matchType}
          matchTypeVisible={sheet.isOpen && sheet.content?.name === 'matchType'}
          openMatchTypeModal={() => sheet.open({name: 'matchType'})}
          openConditionModal={() => sheet.open({name: 'conditionKinds'})}
        />
      )}
      <ActionList
        {...getCommonProps('actionList')}
        onPress={handlers.pressAction}
        initialRowCount={Math.max(0, ROWS_PER_SCREEN - conditionList.length)}
        actionList={actionList}
        smartType={smartType}
        openDelayModal={handlers.openDelay}
        openActionModal={openActionModal}
        deleteProperty={handlers.deleteProperty}
      />
    </View>
  )
}

const styles = StyleSheet.create({lists: {marginHorizontal: 12.5}})
