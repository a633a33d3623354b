/** Identifies an opened container. Several can be open in one JS context, each with its own `OverlayHost`. */
export type ContainerId = symbol

/** Item that belongs to a container, or is still waiting for one. */
export interface ContainerItem {
  id: number
  container?: ContainerId | undefined
}

/** Whether each open container is in front. The newest one comes last. */
const containers = new Map<ContainerId, boolean>()
/** Called when a container opens, closes, is covered or comes back. */
const containerListeners = new Set<() => void>()
let nextId = 1

const notifyContainerListeners = () => {
  for (const listener of containerListeners) listener()
}

/** Records whether a container is in front. Called when it opens, is covered by another one or comes back. */
export function setContainerInFront(container: ContainerId, isInFront: boolean): void {
  containers.set(container, isInFront)
  notifyContainerListeners()
}

/** Removes a container, with everything that still belongs to it. */
export function removeContainer(container: ContainerId): void {
  containers.delete(container)
  notifyContainerListeners()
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
  const itemListeners = new Set<() => void>()

  function setItems(newItems: readonly (Item & ContainerItem)[]) {
    items = assignContainers(newItems)
    for (const listener of itemListeners) listener()
  }
  // Waiting items may now have a container, and those of a closed container have to go.
  containerListeners.add(() => {
    if (items.length > 0) setItems(items)
  })
  return {
    read: () => items,
    add(item: Item): number {
      const id = nextId++
      setItems([...items, {...item, id}])
      return id
    },
    remove: (ids: readonly number[]) => setItems(items.filter(({id}) => !ids.includes(id))),
    subscribe(listener: () => void) {
      itemListeners.add(listener)
      return () => {
        itemListeners.delete(listener)
      }
    },
  }
}
