/** Key of an opened page. Several can be open at once in a script context, each with its own `OverlayHost`. */
export type PageKey = symbol

/** Item that belongs to a page, or is still waiting for one. */
export interface Placed {
  id: number
  page?: PageKey | undefined
}

/** Open pages, the newest last, and whether each is in front. */
const pages = new Map<PageKey, boolean>()
const lists = new Set<() => void>()
let nextId = 1

const changed = () => {
  for (const settle of lists) settle()
}

/** Records whether a page is in front. Called when it opens, is covered by another page or comes back. */
export function showPage(page: PageKey, isInFront: boolean): void {
  pages.set(page, isInFront)
  changed()
}

/** Removes a page, with everything that still belongs to it. */
export function closePage(page: PageKey): void {
  pages.delete(page)
  changed()
}

/** Creates a list of items shown by a function call. Each goes to the newest page in front, or waits for one. */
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
