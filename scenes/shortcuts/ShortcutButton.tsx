import {Image} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {getRemoteSourceUri} from '../core/images'
import type {ShortcutState} from './shortcutRecords'
import {isShortcutAdded} from './shortcutStates'

interface ShortcutButtonProps {
  shortcut: ShortcutState
  name: string
  onPress(): void
}

/** Button that adds a Siri shortcut, or opens an existing one for editing. */
export function ShortcutButton({shortcut, name, onPress}: ShortcutButtonProps) {
  const isAdded = isShortcutAdded(shortcut)
  return (
    <Image
      source={getRemoteSourceUri(isAdded ? 'smart_icon_mode_edit' : 'smart_icon_mode_edit_add')}
      size={35}
      aria-label={`${t(isAdded ? 'edit_txt' : 'scan_add')}: ${name}`}
      elementId="SiriShortcutItem_siriClick_abc005"
      onPress={onPress}
    />
  )
}
