import {DialogModal} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import type {Dispatch} from 'react'
import {keyOf} from '../rows/editedRows'
import {ActionTypeMenu} from '../sheets/ActionTypeMenu'
import {ConditionTypeMenu} from '../sheets/ConditionTypeMenu'
import {DelayPickerModal} from '../sheets/DelayPickerModal'
import type {ItemKind} from '../sheets/itemKind'
import {MatchTypeModal} from '../sheets/MatchTypeModal'
import {type NameAndPicture, NameIconModal} from '../sheets/NameIconModal'
import type {Draft, DraftAction} from './draft'
import type {Sheet} from './useSheet'

interface EditorSheetProps {
  sheet: Sheet
  visible: boolean
  draft: Draft
  dispatch: Dispatch<DraftAction>
  onClose(): void
  onNamed(chosen: NameAndPicture): void
  openConditionKind(kind: ItemKind): void
  openActionKind(kind: ItemKind): void
}

/** Sheet that is open over the editor. Confirming it also closes it. */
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
  const closing =
    <A extends unknown[]>(confirm: (...args: A) => void) =>
    (...args: A) => {
      onClose()
      confirm(...args)
    }
  const common = {visible, onClose}
  switch (sheet.name) {
    case 'matchType':
      return (
        <MatchTypeModal
          {...common}
          type="matchType"
          value={draft.matchType}
          onPress={closing(matchType => dispatch({type: 'changed', fields: {matchType}}))}
        />
      )
    case 'conditionKinds':
      return <ConditionTypeMenu {...common} from="custom_selectCondtion" onPress={closing(openConditionKind)} />
    case 'actionKinds':
      return (
        <ActionTypeMenu
          {...common}
          from="custom_selectAction"
          smartType={draft.smartType}
          onPress={closing(openActionKind)}
        />
      )
    case 'delay':
      return (
        <DelayPickerModal
          {...common}
          delay={draft.actionList.find(item => keyOf(item) === sheet.key)?.delay}
          onConfirm={closing(delay => dispatch({type: 'delayed', key: sheet.key, delay}))}
        />
      )
    case 'nameIcon':
      return (
        <NameIconModal
          {...common}
          type={sheet.show}
          name={draft.name}
          picture={draft.picture}
          onConfirm={closing(onNamed)}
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
          onConfirm={() => dispatch({type: 'removed', list: sheet.list, key: sheet.key})}
          onHide={onClose}
        />
      )
  }
}
