import {DialogModal} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import type {Dispatch} from 'react'
import {getRowKey} from '../rows/editedRows'
import {ActionTypeMenu} from '../sheets/ActionTypeMenu'
import {ConditionTypeMenu} from '../sheets/ConditionTypeMenu'
import {DelayPickerModal} from '../sheets/DelayPickerModal'
import type {ItemKind} from '../sheets/itemKind'
import {MatchTypeModal} from '../sheets/MatchTypeModal'
import {type NameAndImage, NameIconModal} from '../sheets/NameIconModal'
import type {SceneDraft, SceneDraftAction} from './sceneDraft'
import type {Sheet} from './useSheet'

interface EditorSheetProps {
  sheet: Sheet
  visible: boolean
  draft: SceneDraft
  dispatch: Dispatch<SceneDraftAction>
  onClose(): void
  onNamed(chosen: NameAndImage): void
  openConditionKind(kind: ItemKind): void
  openActionKind(kind: ItemKind): void
}

/** Sheet or dialog that is open over the editor. It closes when the user confirms it. */
export function EditorSheet({
  sheet,
  visible,
  draft,
  dispatch,
  onClose,
  onNamed,
  openConditionKind,
  openActionKind,
}: EditorSheetProps) {
  switch (sheet.name) {
    case 'matchType':
      return (
        <MatchTypeModal
          visible={visible}
          type="matchType"
          value={draft.matchType}
          onPress={matchType => {
            onClose()
            dispatch({type: 'changed', fields: {matchType}})
          }}
          onClose={onClose}
        />
      )
    case 'conditionKinds':
      return (
        <ConditionTypeMenu
          visible={visible}
          from="custom_selectCondtion"
          onPress={kind => {
            onClose()
            openConditionKind(kind)
          }}
          onClose={onClose}
        />
      )
    case 'actionKinds':
      return (
        <ActionTypeMenu
          visible={visible}
          from="custom_selectAction"
          smartType={draft.smartType}
          onPress={kind => {
            onClose()
            openActionKind(kind)
          }}
          onClose={onClose}
        />
      )
    case 'delay':
      return (
        <DelayPickerModal
          visible={visible}
          delay={draft.actionList.find(item => getRowKey(item) === sheet.key)?.delay}
          onConfirm={delay => {
            onClose()
            dispatch({type: 'delayChanged', key: sheet.key, delay})
          }}
          onClose={onClose}
        />
      )
    case 'nameIcon':
      return (
        <NameIconModal
          visible={visible}
          type={sheet.show}
          name={draft.name}
          picture={draft.picture}
          onConfirm={chosen => {
            onClose()
            onNamed(chosen)
          }}
          onClose={onClose}
        />
      )
    case 'delete':
      return (
        <DialogModal
          isVisible={visible}
          from="custom_editScene_deleteTips"
          content={t(
            sheet.list === 'actionList'
              ? 'smart_scene_delete_actions_message'
              : 'smart_scene_auto_delete_condition_popup',
          )}
          confirmText={t('common_delete')}
          // The dialog closes by itself and then calls `onHide`.
          onConfirm={() => dispatch({type: 'removed', list: sheet.list, key: sheet.key})}
          onHide={onClose}
        />
      )
  }
}
