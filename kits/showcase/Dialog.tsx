import type {PortalKey} from '@app/ui/portal'
import {portalElements} from '@app/ui/portalElements'
import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {DialogModal, type DialogModalProps} from './DialogModal'

export type DialogOptions = Omit<DialogModalProps, 'isVisible' | 'onHide' | 'onAnimationEnd'>

let lastKey: PortalKey | undefined

/** Confirm dialog that can be opened imperatively, outside of components. While one is open, `show` does nothing. */
export const Dialog = {
  show(options: DialogOptions): void {
    if (Dialog.getDialogId() !== undefined) return
    lastKey = showOverlay(LPortal, onAnimationEnd => (
      <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />
    ))
  },
  /** Removes the open dialog without a closing animation. */
  onClose(): void {
    if (lastKey !== undefined) LPortal.remove(lastKey)
  },
  /** Returns the key of the dialog if it's still open, as closing its container would also have removed it. */
  getDialogId: (): PortalKey | undefined =>
    portalElements.read().some(({id}) => id === lastKey) ? lastKey : undefined,
}
