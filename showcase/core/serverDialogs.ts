import {LDialog} from '@app/kits/lkit/LDialog'
import {Dialog} from '@app/kits/showcase/Dialog'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {exitApp} from './bridge'

/** Shows a dialog with a message from the server, and closes one that is already open. */
export function showReminder(reminder: unknown): void {
  const {title, content, btnList} = toRecord(reminder) ?? {}
  const label = Array.isArray(btnList) ? parseString(btnList[0]) : ''
  Dialog.onClose()
  Dialog.show({
    title: parseString(title),
    content: parseString(content),
    confirmText: label || undefined,
    noCancel: true,
  })
}

let accessDeniedDialogId: number | undefined

function closeAccessDenied() {
  if (accessDeniedDialogId !== undefined) LDialog.close(accessDeniedDialogId)
  accessDeniedDialogId = undefined
}

/** Shows an error dialog that closes the plug-in when confirmed, because the server denies the user access. */
export function showAccessDenied(): void {
  closeAccessDenied()
  accessDeniedDialogId = LDialog.show({
    title: t('common_notice'),
    content: t('common_rn_error_general_toast'),
    confirmBtnText: t('common_confirm'),
    onConfirm() {
      closeAccessDenied()
      exitApp().catch(reportError)
    },
  })
}
