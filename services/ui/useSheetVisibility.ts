import {useState} from 'react'

/**
 * Returns whether a sheet is open, and a function that closes it. If `visible` is set, only the parent can hide the
 * sheet.
 */
export function useSheetVisibility(
  visible: boolean | undefined,
  onClose?: () => void,
): [isOpen: boolean, close: () => void] {
  const [isOpen, setOpen] = useState(true)
  return [
    visible ?? isOpen,
    () => {
      onClose?.()
      setOpen(false)
    },
  ]
}
