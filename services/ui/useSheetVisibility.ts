import {useState} from 'react'

/** A sheet whose owner gives `visible` stays until the owner hides it; any other is open until it closes. */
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
