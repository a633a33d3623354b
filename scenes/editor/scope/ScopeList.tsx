import {t} from '@app/runtime/i18n/t'
import type {Dispatch} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ConditionItem} from '../../core/types'
import {AddRowButton} from '../rows/AddRowButton'
import {ConditionRow} from '../rows/ConditionRow'
import {EditableRows} from '../rows/EditableRows'
import {getRowKey} from '../rows/editedRows'
import {MatchTypeRow} from '../rows/MatchTypeRow'
import {statusMatchTexts} from '../sheets/MatchTypeModal'
import type {ScopeDraft, ScopeDraftAction} from './scopeDraft'

interface ScopeListProps {
  draft: ScopeDraft
  dispatch: Dispatch<ScopeDraftAction>
  isMatchTypeOpen: boolean
  openMatchType(): void
  openCondition(item: ConditionItem): void
  openMenu(): void
}

const MAX_CONDITIONS = 5

/** List of an automation's status conditions, with a line that says whether any or all of them must be met. */
export function ScopeList({draft, dispatch, isMatchTypeOpen, openMatchType, openCondition, openMenu}: ScopeListProps) {
  const {statusMatchType, lists, editModeState} = draft
  const isEditMode = editModeState !== undefined
  const {statusConditionList: rows} = editModeState?.lists ?? lists
  const canChangeMatchType = rows.length > 1 && !isEditMode

  function pressRow(item: ConditionItem) {
    if (isEditMode) dispatch({type: 'choose', key: getRowKey(item)})
    else openCondition(item)
  }

  return (
    <View style={styles.list}>
      <MatchTypeRow
        text={t(getMatchTextKey(rows.length, statusMatchType))}
        isOpen={isMatchTypeOpen}
        onPress={canChangeMatchType ? openMatchType : undefined}
      />
      <EditableRows
        rows={rows}
        isEditMode={isEditMode}
        onDragStart={() => dispatch({type: 'dragStarted', list: 'statusConditionList'})}
        onReorder={items => dispatch({type: 'reorder', list: 'statusConditionList', items})}
        renderRow={(item, index) => (
          <ConditionRow
            index={index}
            item={item}
            type="status"
            from="custom_statusCondition"
            isEditMode={isEditMode}
            selected={editModeState?.chosen.includes(getRowKey(item)) ?? false}
            onPress={() => pressRow(item)}
            onLongPress={() => dispatch({type: 'enterEditMode'})}
          />
        )}
      />
      {!isEditMode && rows.length < MAX_CONDITIONS && (
        <AddRowButton
          label={t('smart_scene_settings_add_status_condition')}
          count={rows.length}
          maxCount={MAX_CONDITIONS}
          elementId="custom_addStatusCondition_30f7f9"
          onPress={openMenu}
        />
      )}
    </View>
  )
}

function getMatchTextKey(count: number, matchType: ScopeDraft['statusMatchType']): string {
  if (count < 2) return 'smart_scenes_custom_settings_met_statue_below'
  return matchType === 'ALL' ? statusMatchTexts.ALL : statusMatchTexts.ANY
}

const styles = StyleSheet.create({
  list: {marginHorizontal: 12.5},
})
