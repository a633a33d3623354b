import {useState} from 'react'
import type {ListName} from './draft'

/** What lies over the page. */
export type Sheet =
  | {name: 'matchType' | 'conditionKinds' | 'actionKinds'}
  | {name: 'nameIcon'; show: 'name' | 'icon' | 'all'}
  | {name: 'delay'; key: string}
  | {name: 'delete'; list: ListName; key: string}

/** At most one sheet is open. The last one stays known, so that it keeps its content while it slides away. */
export function useSheet() {
  const [{sheet, isOpen, opened}, setState] = useState<{sheet?: Sheet; isOpen: boolean; opened: number}>({
    isOpen: false,
    opened: 0,
  })
  return {
    sheet,
    isOpen,
    /** Another number for each opening: a sheet begins anew with it. */
    opened,
    open: (sheet: Sheet) => setState({sheet, isOpen: true, opened: opened + 1}),
    /** Whether there was one to close. */
    close() {
      if (isOpen) setState({sheet, isOpen: false, opened})
      return isOpen
    },
  }
}
