import {CoveredContext} from '@app/ui/OverlayContext'
import {use, useState} from 'react'

/**
 * Whether a popup that opens by itself may show now. It waits until other dialogs are closed. Otherwise they would stay
 * on top when the popup leads to another screen.
 */
export function useCanAutoOpen(isDue: boolean): boolean {
  const isCovered = use(CoveredContext)
  const [isOpen, setOpen] = useState(false)
  if (isDue ? !isOpen && !isCovered : isOpen) setOpen(isDue)
  return isDue && isOpen
}
