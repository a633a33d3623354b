import {t} from '@app/runtime/i18n/t'
import type {ConditionItem, MatchType} from '../../core/types'
import {AddRowButton} from './AddRowButton'
import {ConditionRow} from './ConditionRow'
import {EditableRows} from './EditableRows'
import {getRowKey} from './editedRows'
import {MatchTypeRow} from './MatchTypeRow'

interface ConditionListProps {
  conditionList: readonly ConditionItem[]
  /** Keys of the rows that are selected in edit mode. */
  chosen: readonly string[]
  matchType: MatchType
  matchTypeVisible: boolean
  isEditMode: boolean
  initialRowCount: number
  isAgentInnerRN: boolean
  openMatchTypeModal(): void
  openConditionModal(): void
  openDeleteModal(row: ConditionItem): void
  onPress(row: ConditionItem): void
  onLongPress(): void
  onDragStart(): void
  onReorder(rows: ConditionItem[]): void
}

const MAX_CONDITIONS = 5
const MAX_CONDITIONS_FROM_AGENT = 1

/** List of the conditions that trigger an automation. */
export function ConditionList({
  conditionList,
  chosen,
  matchType,
  matchTypeVisible,
  isEditMode,
  initialRowCount,
  isAgentInnerRN,
  openMatchTypeModal,
  openConditionModal,
  openDeleteModal,
  onPress,
  onLongPress,
  onDragStart,
  onReorder,
}: ConditionListProps) {
  const count = conditionList.length
  const maxCount = isAgentInnerRN ? MAX_CONDITIONS_FROM_AGENT : MAX_CONDITIONS
  const canMatch = count > 1 && !isEditMode
  return (
    <>
      <MatchTypeRow
        text={t(getMatchTextKey(count, matchType))}
        isOpen={matchTypeVisible}
        onPress={canMatch ? openMatchTypeModal : undefined}
      />
      <EditableRows
        rows={conditionList}
        isEditMode={isEditMode}
        initialRowCount={initialRowCount}
        deleteElementId="custom_delete_condition_e382be"
        onDelete={openDeleteModal}
        onDragStart={onDragStart}
        onReorder={onReorder}
        renderRow={(item, index) => (
          <ConditionRow
            index={index}
            item={item}
            type="trigger"
            from="custom_condition"
            isEditMode={isEditMode}
            selected={chosen.includes(getRowKey(item))}
            onPress={onPress}
            onLongPress={isAgentInnerRN ? undefined : onLongPress}
          />
        )}
      />
      {!isEditMode && count < maxCount && (
        <AddRowButton
          label={t('smart_custom_add_condition_button')}
          count={count}
          maxCount={maxCount}
          elementId="custom_addCondition_30f7f9"
          onPress={openConditionModal}
        />
      )}
    </>
  )
}

function getMatchTextKey(count: number, matchType: MatchType): string {
  if (count < 2) return 'smart_custom_one_condition_meet_title'
  return matchType === 'ALL' ? 'smart_custom_all_conditions_meet_title' : 'smart_custom_any_condition_meet_title'
}
