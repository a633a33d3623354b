import {CoveredContext} from '@app/ui/OverlayContext'
import {use, useState} from 'react'

/**
 * Whether a popup that opens by itself may show now. It waits for other dialogs to close, as they could stay on top of
 * the screen that it leads to.
 */
export function useCanAutoOpen(isDue: boolean): boolean {
  const isCovered = use(CoveredContext)
  const [isOpen, setOpen] = useState(false)
  // Once open, the popup stays open, although it covers the screen itself.
  if (isDue && !isOpen && !isCovered) setOpen(true)
  if (!isDue && isOpen) setOpen(false)
  return isDue && isOpen
}
