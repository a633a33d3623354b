/** Key of an opened page. Several pages can be open in one JS context, each with its own `OverlayHost`. */
export type PageKey = symbol

/** Item that belongs to a page, or is still waiting for one. */
export interface PageItem {
  id: number
  page?: PageKey | undefined
}

/** Whether each open page is in front. The newest page comes last. */
const pages = new Map<PageKey, boolean>()
const listUpdaters = new Set<() => void>()
let nextId = 1

const updateLists = () => {
  for (const settle of listUpdaters) settle()
}

/** Records whether a page is in front. Called when it opens, is covered by another page or comes back. */
export function showPage(page: PageKey, isInFront: boolean): void {
  pages.set(page, isInFront)
  updateLists()
}

/** Removes a page, with everything that still belongs to it. */
export function closePage(page: PageKey): void {
  pages.delete(page)
  updateLists()
}

/** Creates a list of items, such as toasts, that are added to the newest page in front or wait until there is one. */
export function createPageList<Item extends object>() {
  let items: readonly (Item & PageItem)[] = []
  const listeners = new Set<() => void>()

  function write(next: readonly (Item & PageItem)[]) {
    const inFront = [...pages].findLast(([, isInFront]) => isInFront)?.[0]
    items = next.flatMap(item => {
      if (item.page) return pages.has(item.page) ? item : []
      return inFront ? {...item, page: inFront} : item
    })
    for (const listener of listeners) listener()
  }
  listUpdaters.add(() => {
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
