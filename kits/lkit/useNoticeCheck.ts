import {useState} from 'react'
import type {NoticeProps} from './noticeTypes'

/** Manages the checkbox of a dialog or sheet, whose state is passed to every callback. */
export function useNoticeCheck({onClose, onAnimationEnd, resetAfterClose = true}: NoticeProps) {
  const [checked, setChecked] = useState(false)
  return {
    checked,
    setChecked,
    close: () => onClose?.(checked),
    animationEnded(visible: boolean) {
      if (!visible && resetAfterClose) setChecked(false)
      onAnimationEnd?.(visible)
    },
  }
}
