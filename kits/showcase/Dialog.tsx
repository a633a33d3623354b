import {pageElements} from '@app/ui/pageElements'
import type {PortalKey} from '@app/ui/portal'
import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {DialogModal, type DialogModalProps} from './DialogModal'

export type DialogOptions = Omit<DialogModalProps, 'isVisible' | 'onHide' | 'onAnimationEnd'>

let last: PortalKey | undefined

/**
 * Confirm dialog that can be opened imperatively, outside of components. While one is open, further ones aren't shown.
 */
export const Dialog = {
  show(options: DialogOptions): void {
    if (Dialog.getDialogId() !== undefined) return
    last = showOverlay(LPortal, onAnimationEnd => (
      <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />
    ))
  },
  /** Removes the open dialog immediately. */
  onClose(): void {
    if (last !== undefined) LPortal.remove(last)
  },
  /**
   * Returns the key of the open dialog, if any. A dialog is also removed together with its container, so check that
   * it's still listed.
   */
  getDialogId: (): PortalKey | undefined => (pageElements.read().some(({id}) => id === last) ? last : undefined),
}
