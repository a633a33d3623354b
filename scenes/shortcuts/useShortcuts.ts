import {reportError} from '@app/runtime/errors/reportError'
import {useResume} from '@app/runtime/plugin/useResume'
import {useEffect, useEffectEvent, useState} from 'react'
import {readApp} from '../core/appModel'
import {getWidgetSiriShortcut} from '../core/bridge'
import {parseRecords} from '../core/parseRecord'
import {useSceneMessages} from '../core/useSceneMessages'
import {type KnownShortcuts, mergeShortcuts} from './mergeStates'
import {shortcutRows, type WidgetSiriShortcut} from './shortcutRecords'

/** Returns the states of the predefined shortcuts. If an update fails, the previous states stay. */
export function useShortcuts(): KnownShortcuts {
  const [{familyId}] = useState(readApp)
  const [known, setKnown] = useState<KnownShortcuts>({})

  async function refetch() {
    try {
      const list = shortcutRows.map(({type}) => ({type, familyId}))
      const reply = await getWidgetSiriShortcut({list})
      setKnown(known => mergeShortcuts(known, parseRecords<WidgetSiriShortcut>(reply?.list)))
    } catch (failure) {
      reportError(failure)
    }
  }
  const start = useEffectEvent(refetch)
  useEffect(() => void start(), [])
  useSceneMessages({siriShortcutChange: refetch})
  useResume(refetch)
  return known
}
