import {useState} from 'react'
import type {ItemListName} from './sceneDraft'

/** Sheet or dialog that the editor can open. */
export type Sheet =
  | {name: 'matchType' | 'conditionKinds' | 'actionKinds'}
  | {name: 'nameIcon'; show: 'name' | 'icon' | 'all'}
  | {name: 'delay'; key: string}
  | {name: 'delete'; list: ItemListName; key: string}

interface SheetState {
  content?: Sheet
  isOpen: boolean
  openCount: number
}

/**
 * State of the editor's sheets, of which at most one is open. A closed sheet is kept, so that its content doesn't
 * vanish during the closing animation.
 */
export function useSheet() {
  const [{content, isOpen, openCount}, setState] = useState<SheetState>({isOpen: false, openCount: 0})
  return {
    /** The open sheet, or else the last one. */
    content,
    isOpen,
    /** Counter that increases with each opening. As the sheet's `key`, it resets the sheet's state. */
    openCount,
    open: (sheet: Sheet) => setState({content: sheet, isOpen: true, openCount: openCount + 1}),
    /** Closes the open sheet. Returns whether there was one. */
    close() {
      if (isOpen) setState({content, isOpen: false, openCount})
      return isOpen
    },
  }
}
