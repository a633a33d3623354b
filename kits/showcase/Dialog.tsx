import {portalElements} from '@app/ui/portalElements'
import {showOverlay} from '@app/ui/showOverlay'
import {DialogModal, type DialogModalProps} from './DialogModal'

export type DialogOptions = Omit<DialogModalProps, 'isVisible' | 'onHide' | 'onAnimationEnd'>

let lastKey: number | undefined

/** Confirm dialog that can be opened imperatively, outside of components. While one is open, `show` does nothing. */
export const Dialog = {
  show(options: DialogOptions): void {
    if (Dialog.getDialogId() !== undefined) return
    lastKey = showOverlay(onAnimationEnd => <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
  /** Removes the open dialog without a closing animation. */
  onClose(): void {
    if (lastKey !== undefined) portalElements.remove([lastKey])
  },
  /** Returns the key of the open dialog. */
  getDialogId(): number | undefined {
    // Closing a container also removes its dialog, so look whether the last one still exists.
    const isOpen = portalElements.read().some(({id}) => id === lastKey)
    return isOpen ? lastKey : undefined
  },
}
