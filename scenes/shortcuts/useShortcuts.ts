import {reportError} from '@app/runtime/errors/reportError'
import {useResume} from '@app/runtime/plugin/useResume'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {readApp} from '../core/appModel'
import {getWidgetSiriShortcut} from '../core/bridge'
import {parseRecords} from '../core/parseRecord'
import {useSceneMessages} from '../core/useSceneMessages'
import {shortcutRows, type WidgetSiriShortcut} from './shortcutRecords'
import {type KnownShortcuts, mergeShortcuts} from './shortcutStates'

/** Returns the states of the predefined shortcuts. If an update fails, the previous states stay. */
export function useShortcuts(): KnownShortcuts {
  const [{familyId}] = useState(readApp)
  const [shortcuts, setShortcuts] = useState<KnownShortcuts>({})

  async function refetch() {
    try {
      const updates = await fetchShortcuts(familyId)
      setShortcuts(shortcuts => mergeShortcuts(shortcuts, updates))
    } catch (failure) {
      reportError(failure)
    }
  }
  useOnMount(() => void refetch())
  useSceneMessages({siriShortcutChange: refetch})
  useResume(refetch)
  return shortcuts
}

async function fetchShortcuts(familyId: string): Promise<WidgetSiriShortcut[]> {
  const list = shortcutRows.map(({type}) => ({type, familyId}))
  const response = await getWidgetSiriShortcut({list})
  return parseRecords(response?.list)
}
