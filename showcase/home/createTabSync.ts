import type {ScrollView} from 'react-native'

/** A row of tabs. Its place is how far it is scrolled. */
export type TabList = Pick<ScrollView, 'scrollTo'>

const FOLLOW_MS = 50
const CENTRE_MS = 300

/** Keeps the row of tabs in the page and the one at its top at the same place. */
export function createTabSync() {
  const rows = new Set<TabList>()
  const tabs = new Map<number, {x: number; width: number}>()
  let timer: ReturnType<typeof setTimeout> | undefined
  // A row that was moved from here reports its scrolling, too.
  let ownUntil = 0

  return {
    enter(row: TabList) {
      rows.add(row)
      return () => {
        rows.delete(row)
        clearTimeout(timer)
      }
    },
    measured(index: number, place: {x: number; width: number}) {
      tabs.set(index, place)
    },
    /** The user has moved a row: the other one follows as soon as it rests. */
    scrolled(moved: TabList | null, x: number) {
      if (Date.now() < ownUntil) return
      clearTimeout(timer)
      timer = setTimeout(() => {
        ownUntil = Date.now() + FOLLOW_MS
        for (const row of rows) if (row !== moved) row.scrollTo({x, animated: false})
      }, FOLLOW_MS)
    },
    /** Brings a tab to the middle of both rows. */
    centre(index: number, screenWidth: number) {
      const tab = tabs.get(index)
      if (!tab) return
      clearTimeout(timer)
      ownUntil = Date.now() + CENTRE_MS
      const x = Math.max(0, tab.x + (tab.width - screenWidth) / 2)
      for (const row of rows) row.scrollTo({x, animated: true})
    },
  }
}

export type TabSync = ReturnType<typeof createTabSync>
