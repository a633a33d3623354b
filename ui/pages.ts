/** One opened page of this script: several can be open at once, each drawn by its own `OverlayHost`. */
export type PageKey = symbol

/** What belongs to a page, or to none yet. */
export interface Placed {
  id: number
  page?: PageKey | undefined
}

/** The open pages, the newest last, and whether the user has each before them. */
const pages = new Map<PageKey, boolean>()
const lists = new Set<() => void>()
let nextId = 1

const changed = () => {
  for (const settle of lists) settle()
}

/** Tells of a page that opens, is covered by another or comes back. */
export function showPage(page: PageKey, isInFront: boolean): void {
  pages.set(page, isInFront)
  changed()
}

/** What still belongs to the page goes with it. */
export function closePage(page: PageKey): void {
  pages.delete(page)
  changed()
}

/** Things that code shows without a view of its own. Each goes to the newest page in front, or waits for one. */
export function createPageList<Item extends object>() {
  let items: readonly (Item & Placed)[] = []
  const listeners = new Set<() => void>()

  function write(next: readonly (Item & Placed)[]) {
    const inFront = [...pages].findLast(([, isInFront]) => isInFront)?.[0]
    items = next.flatMap(item => {
      if (item.page) return pages.has(item.page) ? item : []
      return inFront ? {...item, page: inFront} : item
    })
    for (const listener of listeners) listener()
  }
  lists.add(() => {
    if (items.length > 0) write(items)
  })
  return {
    read: () => items,
    add(item: Item): number {
      const id = nextId++
      write([...items, {...item, id}])
      return id
    },
    remove: (ids: readonly number[]) => write(items.filter(({id}) => !ids.includes(id))),
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
  }
}
