import {useState} from 'react'
import type {BaseDialogProps} from './dialogTypes'

/** Manages the checkbox of a dialog or sheet, and passes its state to `onClose`. */
export function useDialogCheckBox({onClose, onAnimationEnd, resetAfterClose = true}: BaseDialogProps) {
  const [checked, setChecked] = useState(false)
  return {
    checked,
    setChecked,
    close: () => onClose?.(checked),
    handleAnimationEnd(visible: boolean) {
      if (!visible && resetAfterClose) setChecked(false)
      onAnimationEnd?.(visible)
    },
  }
}
