import {DialogModal} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {getRowKey} from '../rows/editedRows'
import {ActionTypeMenu} from '../sheets/ActionTypeMenu'
import {ConditionTypeMenu} from '../sheets/ConditionTypeMenu'
import {DelayPickerModal} from '../sheets/DelayPickerModal'
import {MatchTypeModal} from '../sheets/MatchTypeModal'
import {NameIconModal} from '../sheets/NameIconModal'
import type {Editor} from './useEditor'

/** Sheet or dialog that is open over the editor. It closes when the user confirms it. */
export function EditorSheet({editor}: {editor: Editor}) {
  const {draft, dispatch, sheet, itemScreens} = editor
  const {content, isOpen, close} = sheet
  if (!content) return null

  /** Returns a handler that closes the sheet before it applies what the user has chosen. */
  const closeThen =
    <V,>(apply: (chosen: V) => void) =>
    (chosen: V) => {
      close()
      apply(chosen)
    }
  switch (content.name) {
    case 'matchType':
      return (
        <MatchTypeModal
          visible={isOpen}
          type="matchType"
          value={draft.matchType}
          onPress={closeThen(matchType => dispatch({type: 'changed', fields: {matchType}}))}
          onClose={close}
        />
      )
    case 'conditionKinds':
      return (
        <ConditionTypeMenu
          visible={isOpen}
          from="custom_selectCondtion"
          onPress={closeThen(itemScreens.openConditionKind)}
          onClose={close}
        />
      )
    case 'actionKinds':
      return (
        <ActionTypeMenu
          visible={isOpen}
          from="custom_selectAction"
          smartType={draft.smartType}
          onPress={closeThen(itemScreens.openActionKind)}
          onClose={close}
        />
      )
    case 'delay':
      return (
        <DelayPickerModal
          visible={isOpen}
          delay={draft.actionList.find(item => getRowKey(item) === content.key)?.delay}
          onConfirm={closeThen(delay => dispatch({type: 'delayChanged', key: content.key, delay}))}
          onClose={close}
        />
      )
    case 'nameIcon':
      return (
        <NameIconModal
          visible={isOpen}
          type={content.show}
          name={draft.name}
          picture={draft.picture}
          onConfirm={closeThen(editor.setName)}
          onClose={close}
        />
      )
    case 'delete':
      return (
        <DialogModal
          isVisible={isOpen}
          from="custom_editScene_deleteTips"
          content={t(
            content.list === 'actionList'
              ? 'smart_scene_delete_actions_message'
              : 'smart_scene_auto_delete_condition_popup',
          )}
          confirmText={t('common_delete')}
          // The dialog closes by itself and then calls `onHide`.
          onConfirm={() => dispatch({type: 'removed', list: content.list, key: content.key})}
          onHide={close}
        />
      )
  }
}
