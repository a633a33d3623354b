/** Identifies an opened container. Several can be open in one JS context, each with its own `OverlayHost`. */
export type ContainerId = symbol

/** Item that belongs to a container, or is still waiting for one. */
export interface ContainerItem {
  id: number
  container?: ContainerId | undefined
}

/** Whether each open container is in front. The newest one comes last. */
const containers = new Map<ContainerId, boolean>()
const listUpdaters = new Set<() => void>()
let nextId = 1

const updateItemLists = () => {
  for (const updateList of listUpdaters) updateList()
}

/** Records whether a container is in front. Called when it opens, is covered by another one or comes back. */
export function setContainerInFront(container: ContainerId, isInFront: boolean): void {
  containers.set(container, isInFront)
  updateItemLists()
}

/** Removes a container, with everything that still belongs to it. */
export function removeContainer(container: ContainerId): void {
  containers.delete(container)
  updateItemLists()
}

/** Adds the waiting items to the newest container in front, and drops the items of closed containers. */
function assignContainers<Item extends ContainerItem>(items: readonly Item[]): Item[] {
  const newestInFront = [...containers.keys()].findLast(container => containers.get(container))
  return items
    .filter(({container}) => !container || containers.has(container))
    .map(item => (item.container ? item : {...item, container: newestInFront}))
}

/** Creates a list of items, such as toasts. They are added to the newest container in front, or wait for one. */
export function createContainerItems<Item extends object>() {
  let items: readonly (Item & ContainerItem)[] = []
  const listeners = new Set<() => void>()

  function write(next: readonly (Item & ContainerItem)[]) {
    items = assignContainers(next)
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
