import {reportError} from '@app/runtime/errors/reportError'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'
import {useSave} from '../common/page/useSave'
import {refreshHomeSceneList} from '../core/bridge'
import {isFlagSet} from '../core/parseScene'
import {updateCachedScene} from '../core/sceneCache'
import {isHomeId, readScreenFamily} from '../core/screenFamily'
import {sortMixtureHome} from '../core/services/sceneServices'
import {useRetryOnce} from '../core/useRetryOnce'
import {type HomepageEntry, toSortItems} from './homepageEntries'

interface HomepageOrderOptions {
  fetchEntries(familyId: string): Promise<HomepageEntry[]>
  /** Returns the entries that are on the homepage, in display order. */
  getInitialOrder(entries: HomepageEntry[]): HomepageEntry[]
  /** Whether to send the entries' names to the server along with their order. */
  withNames?: boolean
  /** Tells other screens that show the order to refetch it. */
  notifyScreens?(): void
}

/** Order that the user has changed. */
interface Draft {
  /**
   * Entries that the draft was made from. A new array discards the draft, but `useLoad` keeps the old array if a
   * refetch returns the same entries.
   */
  basedOn: HomepageEntry[]
  order: HomepageEntry[]
}

const NO_ENTRIES: HomepageEntry[] = []

/** Loads the entries of the host app's homepage and holds the user's changes until they are saved. */
export function useHomepageOrder({
  fetchEntries,
  getInitialOrder,
  withNames = false,
  notifyScreens,
}: HomepageOrderOptions) {
  const [{familyId}] = useState(readScreenFamily)
  const hasHome = isHomeId(familyId)
  const {
    status,
    data: entries = NO_ENTRIES,
    reload,
  } = useLoad({
    delaysFailure: true,
    load: async () => (hasHome ? fetchEntries(familyId) : NO_ENTRIES),
  })
  const [draft, setDraft] = useState<Draft>()
  const retryOnce = useRetryOnce()

  const getOrder = (anyDraft: Draft | undefined) =>
    anyDraft?.basedOn === entries ? anyDraft.order : getInitialOrder(entries)
  const order = getOrder(draft)
  const isEdited = draft?.basedOn === entries
  const {status: progress, save, back, dialog} = useSave({edited: isEdited})

  /** Applies a change to the latest order, which may not have been rendered yet. */
  function change(edit: (order: HomepageEntry[]) => HomepageEntry[]) {
    setDraft(latest => ({basedOn: entries, order: edit(getOrder(latest))}))
  }

  /** Applies the order after a drag, unless the entry was dropped in its old place. */
  function sort(sorted: HomepageEntry[]) {
    const isUnchanged = sorted.every((entry, index) => entry === order[index])
    if (!isUnchanged) change(() => sorted)
  }

  /**
   * Updates the cached scenes. Otherwise, a scene opened from the cache would undo the user's choice when it's saved.
   */
  function updateCache() {
    const initialOrder = getInitialOrder(entries)
    for (const entry of entries) {
      const showHomepage = order.includes(entry)
      if (showHomepage !== initialOrder.includes(entry))
        updateCachedScene(familyId, {id: entry.id, showHomepage}).catch(reportError)
    }
  }

  return {
    hasHome,
    status,
    entries,
    order,
    isEdited,
    progress,
    reload,
    change,
    sort,
    save: () =>
      save({
        send: () => retryOnce(() => saveOrder(familyId, order, withNames)),
        hidesReason: true,
        onSaved: updateCache,
        refreshOtherViews() {
          refreshHomeSceneList().catch(reportError)
          notifyScreens?.()
        },
      }),
    back,
    dialog,
  }
}

export type HomepageOrder = ReturnType<typeof useHomepageOrder>

async function saveOrder(familyId: string, order: HomepageEntry[], withNames: boolean) {
  const response = await sortMixtureHome({familyId, homeSort: toSortItems(order, withNames)})
  if (!isFlagSet(response?.result)) throw new Error('The server rejected the new scene order')
}
