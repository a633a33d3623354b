import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import type {ActionItem, SmartType} from '../../core/types'
import {ActionRow} from './ActionRow'
import {AddRowButton} from './AddRowButton'
import {EditableRows} from './EditableRows'
import {getRowKey} from './editedRows'

interface ActionListProps {
  actionList: readonly ActionItem[]
  /** Keys of the rows that are selected in edit mode. */
  chosen: readonly string[]
  smartType: SmartType
  isEditMode: boolean
  initialRowCount: number
  /** Whether the AI agent opened the editor, which then allows only one action. */
  isAgentInnerRN: boolean
  openDelayModal(row: ActionItem): void
  openActionModal(): void
  openDeleteModal(row: ActionItem): void
  deleteProperty(row: ActionItem, key: string, channelId?: string): void
  onPress(row: ActionItem): void
  onLongPress(): void
  onDragStart(): void
  onReorder(rows: ActionItem[]): void
}

const MAX_ACTIONS = 16
const MAX_ACTIONS_FROM_AGENT = 1

/** List of a scene's actions, in the order in which they run. */
export function ActionList({
  actionList,
  chosen,
  smartType,
  isEditMode,
  initialRowCount,
  isAgentInnerRN,
  openDelayModal,
  openActionModal,
  openDeleteModal,
  deleteProperty,
  onPress,
  onLongPress,
  onDragStart,
  onReorder,
}: ActionListProps) {
  const maxCount = isAgentInnerRN ? MAX_ACTIONS_FROM_AGENT : MAX_ACTIONS
  return (
    <>
      {smartType === 'auto' && <Text style={styles.tip}>{t('smart_scene_met_perform_actions')}</Text>}
      <EditableRows
        rows={actionList}
        isEditMode={isEditMode}
        initialRowCount={initialRowCount}
        deleteElementId="custom_delete_action_a71de1"
        onDelete={openDeleteModal}
        onDragStart={onDragStart}
        onReorder={onReorder}
        renderRow={(item, index) => (
          <ActionRow
            index={index}
            item={item}
            isEditMode={isEditMode}
            selected={chosen.includes(getRowKey(item))}
            isAgentInnerRN={isAgentInnerRN}
            switchDelay={openDelayModal}
            deleteProperty={deleteProperty}
            onPress={onPress}
            onLongPress={isAgentInnerRN ? undefined : onLongPress}
          />
        )}
      />
      {!isEditMode && actionList.length < maxCount && (
        <AddRowButton
          label={t('smart_scene_add_action')}
          count={actionList.length}
          maxCount={maxCount}
          elementId="custom_addAction_3101f3"
          onPress={openActionModal}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  tip: {marginTop: 25, marginBottom: 12, marginHorizontal: 12.5, fontWeight: 'bold'},
})
