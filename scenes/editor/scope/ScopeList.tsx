import {t} from '@app/runtime/i18n/t'
import type {Dispatch} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ConditionItem} from '../../core/types'
import {AddRowButton} from '../rows/AddRowButton'
import {ConditionRow} from '../rows/ConditionRow'
import {EditableRows} from '../rows/EditableRows'
import {keyOf} from '../rows/editedRows'
import {MatchLine} from '../rows/MatchLine'
import type {ScopeAction, ScopeDraft} from './scopeDraft'

interface ScopeListProps {
  draft: ScopeDraft
  dispatch: Dispatch<ScopeAction>
  isMatchTypeOpen: boolean
  openMatchType(): void
  openCondition(item: ConditionItem): void
  openMenu(): void
}

const MOST = 5

/** List of an automation's status conditions, with a line that says whether any or all of them must be met. */
export function ScopeList({draft, dispatch, isMatchTypeOpen, openMatchType, openCondition, openMenu}: ScopeListProps) {
  const {statusMatchType, statusConditionList, rearranged} = draft
  const isEditMode = rearranged !== undefined
  const rows = rearranged?.lists.statusConditionList ?? statusConditionList
  const canMatch = rows.length > 1 && !isEditMode
  return (
    <View style={styles.list}>
      <MatchLine
        text={t(matchText(rows.length, statusMatchType))}
        isOpen={isMatchTypeOpen}
        onPress={canMatch ? openMatchType : undefined}
      />
      <EditableRows
        rows={rows}
        isEditMode={isEditMode}
        onLift={() => dispatch({type: 'lifted', list: 'statusConditionList'})}
        onReorder={items => dispatch({type: 'reorder', list: 'statusConditionList', items})}
        renderRow={(item, index) => (
          <ConditionRow
            index={index}
            item={item}
            type="status"
            from="custom_statusCondition"
            isEditMode={isEditMode}
            selected={rearranged?.chosen.includes(keyOf(item)) ?? false}
            onPress={() => (isEditMode ? dispatch({type: 'choose', key: keyOf(item)}) : openCondition(item))}
            // In edit mode, `SortableList` handles the long press itself.
            onLongPress={() => isEditMode || dispatch({type: 'rearrange'})}
          />
        )}
      />
      {!isEditMode && rows.length < MOST && (
        <AddRowButton
          label={t('smart_scene_settings_add_status_condition')}
          count={rows.length}
          most={MOST}
          elementId="custom_addStatusCondition_30f7f9"
          onPress={openMenu}
        />
      )}
    </View>
  )
}

function matchText(count: number, matchType: ScopeDraft['statusMatchType']): string {
  if (count < 2) return 'smart_scenes_custom_settings_met_statue_below'
  // The names of these two translation keys are swapped: the "any" key holds the text for "all", and vice versa.
  return matchType === 'ALL'
    ? 'smart_scene_settings_satisfy_any_status_popup'
    : 'smart_scene_settings_satisfy_all_statuses_popup'
}

const styles = StyleSheet.create({
  list: {marginHorizontal: 12.5},
})
