import {pageElements} from '@app/ui/pageElements'
import type {PortalKey} from '@app/ui/portal'
import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {DialogModal, type DialogModalProps} from './DialogModal'

export type DialogOptions = Omit<DialogModalProps, 'isVisible' | 'onHide' | 'onAnimationEnd'>

let last: PortalKey | undefined

/** A question for code that draws nothing itself, one at a time: while one is open, others are not shown. */
export const Dialog = {
  show(options: DialogOptions): void {
    if (Dialog.getDialogId() !== undefined) return
    last = showOverlay(LPortal, onAnimationEnd => (
      <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />
    ))
  },
  /** Takes the open one away at once. */
  onClose(): void {
    if (last !== undefined) LPortal.remove(last)
  },
  /** Of the open one. A dialog also goes with its page, so it counts as open only while it is listed. */
  getDialogId: (): PortalKey | undefined => (pageElements.read().some(({id}) => id === last) ? last : undefined),
}
