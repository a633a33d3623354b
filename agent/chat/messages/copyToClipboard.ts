import {Toast} from '@app/kits/agent/Toast'
import {t} from '@app/runtime/i18n/t'
import {Clipboard} from 'react-native'

export function copyToClipboard(text: string): void {
  Clipboard.setString(text)
  Toast.info(t('ai_agent_copied_to_clipboard'))
}
