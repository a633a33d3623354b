import {getErrorCode} from '@app/runtime/errors/errorCode'
import {t} from '@app/runtime/i18n/t'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'
import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import {toast} from '@app/ui/toast'
import {useRef, useState} from 'react'

interface SaveOptions {
  /** Whether there are changes that leaving would discard. */
  edited: boolean
  /** Whether to ask during the save even without changes, because leaving would cancel the request. */
  asksWhileSaving?: boolean
  closeDelayMs?: number
  /** Called after a save instead of leaving the screen. */
  close?(): void
}

interface Saving {
  send(): Promise<unknown>
  savedText?: string
  /** Toast text if saving fails and the server gives no reason. */
  failedText?: string
  /** Whether a failure shows only `failedText`, without the server's reason. */
  hidesReason?: boolean
  onSaved?(): void
  /**
   * Called after saving, to have other views refetch the changed data. Also called after a failure, as only the
   * response may have been lost.
   */
  refreshOtherViews?(): void
  /** Called if saving fails. Returns whether to close the screen anyway. */
  onFailed?(code: number | undefined): boolean
}

/**
 * Saves a screen's changes, shows the result in a toast and closes the screen after a success. Until the changes are
 * saved, leaving asks for confirmation.
 */
export function useSave(options: SaveOptions) {
  const leave = useLeave()
  const {edited, asksWhileSaving = false, closeDelayMs = 1500, close = leave} = options
  const [status, setStatus] = useState<'idle' | 'saving' | 'closing'>('idle')
  const isBusy = useRef(false)
  const closeLater = useDelayedCall(() => {
    toast.removeAll()
    close()
  })
  const hasUnsavedChanges = edited && status !== 'closing'
  const wouldCancelSave = asksWhileSaving && status === 'saving'
  const {back, dialog} = useLeaveGuard({edited: hasUnsavedChanges || wouldCancelSave, leave})

  async function save(saving: Saving) {
    // Ignore a second tap that comes before the next render.
    if (isBusy.current) return
    isBusy.current = true
    setStatus('saving')
    try {
      await saving.send()
    } catch (failure) {
      return handleFailure(failure, saving)
    }
    toast.info(saving.savedText ?? t('common_saved'))
    saving.onSaved?.()
    saving.refreshOtherViews?.()
    closeAfterToast()
  }

  function handleFailure(failure: unknown, {failedText, hidesReason, refreshOtherViews, onFailed}: Saving) {
    showFailureToast(failure, failedText ?? t('device_manager_save_failed'), hidesReason)
    refreshOtherViews?.()
    const closesAnyway = onFailed?.(getErrorCode(failure))
    if (closesAnyway) return closeAfterToast()
    isBusy.current = false
    setStatus('idle')
  }

  function closeAfterToast() {
    setStatus('closing')
    closeLater(closeDelayMs)
  }

  return {status, save, back, dialog}
}
