import type {ScrollView} from 'react-native'

/** Scrollable row of tabs. */
export type TabList = Pick<ScrollView, 'scrollTo'>

/** Delay between a row's scroll event and the jump of the other row. */
const FOLLOW_DELAY_MS = 50
/** How long the events of a jump and of an animated scroll are ignored. */
const JUMP_MS = 50
const ANIMATION_MS = 300

/** Keeps both tab rows, the one in the content and the sticky one, at the same scroll offset. */
export function createTabScrollSync() {
  const rows = new Set<TabList>()
  const tabs = new Map<number, {x: number; width: number}>()
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Time until which scroll events are ignored, because `scrollTo` has caused them. */
  let ignoreUntil = 0

  return {
    addRow(row: TabList) {
      rows.add(row)
      return () => {
        rows.delete(row)
        clearTimeout(timer)
      }
    },
    measured(index: number, place: {x: number; width: number}) {
      tabs.set(index, place)
    },
    /** To be called when a tab row is scrolled. Shortly afterwards, the other row jumps to the same offset. */
    scrolled(moved: TabList | null, x: number) {
      if (Date.now() < ignoreUntil) return
      clearTimeout(timer)
      timer = setTimeout(() => {
        ignoreUntil = Date.now() + JUMP_MS
        for (const row of rows) {
          if (row !== moved) row.scrollTo({x, animated: false})
        }
      }, FOLLOW_DELAY_MS)
    },
    /** Scrolls both rows until a tab is in the middle. */
    centerTab(index: number, screenWidth: number) {
      const tab = tabs.get(index)
      if (!tab) return
      clearTimeout(timer)
      ignoreUntil = Date.now() + ANIMATION_MS
      const x = Math.max(0, tab.x + (tab.width - screenWidth) / 2)
      for (const row of rows) row.scrollTo({x, animated: true})
    },
  }
}

export type TabScrollSync = ReturnType<typeof createTabScrollSync>
