import {reportError} from '@app/runtime/errors/reportError'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useSave} from '@app/runtime/screen/useSave'
import {useState} from 'react'
import {getSaveResultTexts} from '../common/page/getSaveResultTexts'
import {refreshHomeSceneList} from '../core/bridge'
import {isFlagSet} from '../core/parseScene'
import {updateCachedScene} from '../core/sceneCache'
import {isHomeId, readScreenFamily} from '../core/screenFamily'
import {sortMixtureHome} from '../core/services/sceneServices'
import {useRetryOnce} from '../core/useRetryOnce'
import {type HomepageEntry, toSortItems} from './toSortItems'

interface HomepageOrderOptions {
  fetchEntries(familyId: string): Promise<HomepageEntry[]>
  /** Returns the entries that are on the homepage, in display order. */
  getInitialOrder(entries: HomepageEntry[]): HomepageEntry[]
  withNames?: boolean
  /** Tells other screens that show the order to refetch it. */
  notifyScreens?(): void
}

/** Loads the entries of the host app's homepage and holds the user's changes until they are saved. */
export function useHomepageOrder({
  fetchEntries,
  getInitialOrder,
  withNames = false,
  notifyScreens,
}: HomepageOrderOptions) {
  const [{familyId}] = useState(readScreenFamily)
  const {
    status,
    data: entries = none,
    reload,
  } = useLoad({
    load: async () => (isHomeId(familyId) ? fetchEntries(familyId) : none),
  })
  const [draft, setDraft] = useState({basedOn: none, order: none})
  const close = useLeave()
  const {status: progress, save} = useSave(close, getSaveResultTexts())
  const retryOnce = useRetryOnce()

  // The draft is valid only for the entries that it was made from. Loading new ones discards it.
  const isEdited = entries !== none && draft.basedOn === entries
  const getOrder = ({basedOn, order}: typeof draft) => (basedOn === entries ? order : getInitialOrder(entries))
  const order = getOrder(draft)
  const {back, dialog} = useLeaveGuard({edited: isEdited && progress !== 'saved', leave: close})

  /**
   * Updates the cached scenes. Otherwise, a scene opened from the cache would undo the user's choice when it's saved.
   */
  function updateCache() {
    const before = getInitialOrder(entries)
    for (const entry of entries) {
      const showHomepage = order.includes(entry)
      if (showHomepage !== before.includes(entry))
        updateCachedScene(familyId, {id: entry.id, showHomepage}).catch(reportError)
    }
  }

  return {
    hasHome: isHomeId(familyId),
    status,
    entries,
    order,
    isEdited,
    progress,
    reload,
    change: (edit: (order: HomepageEntry[]) => HomepageEntry[]) =>
      setDraft(draft => ({basedOn: entries, order: edit(getOrder(draft))})),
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

const none: HomepageEntry[] = []

async function saveOrder(familyId: string, order: HomepageEntry[], withNames: boolean) {
  const reply = await sortMixtureHome({familyId, homeSort: toSortItems(order, withNames)})
  if (!isFlagSet(reply?.result)) throw new Error('The server rejected the new scene order')
}
