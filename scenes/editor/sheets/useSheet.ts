import {useState} from 'react'

interface SheetState<Content> {
  content?: Content
  isOpen: boolean
  openCount: number
}

/**
 * State of a screen's sheets, of which at most one is open. The content of a closed sheet is kept, so that it doesn't
 * vanish during the closing animation.
 */
export function useSheet<Content>() {
  const [{content, isOpen, openCount}, setState] = useState<SheetState<Content>>({isOpen: false, openCount: 0})
  return {
    /** Content of the open sheet, or else of the last one. */
    content,
    isOpen,
    /** Counter that increases with each opening. As the sheet's `key`, it resets the sheet's state. */
    openCount,
    open: (newContent: Content) => setState({content: newContent, isOpen: true, openCount: openCount + 1}),
    /** Closes the open sheet. Returns whether there was one. */
    close() {
      if (isOpen) setState({content, isOpen: false, openCount})
      return isOpen
    },
  }
}
