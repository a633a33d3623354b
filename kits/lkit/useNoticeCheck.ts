import {useState} from 'react'
import type {NoticeProps} from './noticeTypes'

/** The check line's state, which every callback of a notice gets. */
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
