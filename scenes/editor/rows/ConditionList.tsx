import {t} from '@app/runtime/i18n/t'
import type {ConditionItem, MatchType} from '../../core/types'
import {AddRowButton} from './AddRowButton'
import {ConditionRow} from './ConditionRow'
import {EditableRows} from './EditableRows'
import {keyOf} from './editedRows'
import {MatchLine} from './MatchLine'

interface ConditionListProps {
  conditionList: readonly ConditionItem[]
  /** Keys of the rows that are chosen in edit mode. */
  chosen: readonly string[]
  matchType: MatchType
  matchTypeVisible: boolean
  isEditMode: boolean
  atOnce: number
  isAgentInnerRN: boolean
  openMatchTypeModal(): void
  openConditionModal(): void
  openDeleteModal(row: ConditionItem): void
  onPress(row: ConditionItem): void
  onLongPress(): void
  onLift(): void
  onReorder(rows: ConditionItem[]): void
}

/** List of the conditions that trigger an automation. */
export function ConditionList({
  conditionList,
  chosen,
  matchType,
  matchTypeVisible,
  isEditMode,
  atOnce,
  isAgentInnerRN,
  openMatchTypeModal,
  openConditionModal,
  openDeleteModal,
  onPress,
  onLongPress,
  onLift,
  onReorder,
}: ConditionListProps) {
  const count = conditionList.length
  const most = isAgentInnerRN ? 1 : 5
  const canMatch = count > 1 && !isEditMode
  return (
    <>
      <MatchLine
        text={t(matchText(count, matchType))}
        isOpen={matchTypeVisible}
        onPress={canMatch ? openMatchTypeModal : undefined}
      />
      <EditableRows
        rows={conditionList}
        isEditMode={isEditMode}
        atOnce={atOnce}
        deleteElementId="custom_delete_condition_e382be"
        onDelete={openDeleteModal}
        onLift={onLift}
        onReorder={onReorder}
        renderRow={(item, index) => (
          <ConditionRow
            index={index}
            item={item}
            type="trigger"
            from="custom_condition"
            isEditMode={isEditMode}
            selected={chosen.includes(keyOf(item))}
            onPress={onPress}
            onLongPress={isAgentInnerRN ? undefined : onLongPress}
          />
        )}
      />
      {!isEditMode && count < most && (
        <AddRowButton
          label={t('smart_custom_add_condition_button')}
          count={count}
          most={most}
          elementId="custom_addCondition_30f7f9"
          onPress={openConditionModal}
        />
      )}
    </>
  )
}

function matchText(count: number, matchType: MatchType): string {
  if (count < 2) return 'smart_custom_one_condition_meet_title'
  return matchType === 'ALL' ? 'smart_custom_all_conditions_meet_title' : 'smart_custom_any_condition_meet_title'
}
