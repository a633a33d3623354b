import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {readApp} from '../core/appModel'
import {getSiriShortcut} from '../core/bridge'
import {readScene} from '../core/readScene'
import {sameId} from '../core/sameId'
import {getMixtureHomeList, type SceneListsReply} from '../core/services/sceneServices'
import {storage} from '../core/storage'
import type {Id} from '../core/types'
import {mergeSceneStates, type ShortcutScene} from './mergeStates'
import type {ShortcutState} from './shortcutRecords'

interface Options {
  familyId: string
  /** Shows at once what the phone kept of the last answer; whatever fails then leaves it there. */
  kept: boolean
}

export interface ShownScenes {
  familyId: string
  status: 'loading' | 'ready' | 'failed'
  scenes: readonly ShortcutScene[]
}

/** A family's manual scenes and their shortcuts. An answer for another family, or behind a newer one, never shows. */
export function useShortcutScenes({familyId, kept}: Options) {
  const nothing: ShownScenes = {familyId, status: 'loading', scenes: []}
  const [known, setKnown] = useState(nothing)
  const latest = useRef(0)
  const shown = known.familyId === familyId ? known : nothing
  const keptUnder = `RN_REZodozodarori_Data_${familyId}_Custom`

  async function load() {
    const turn = ++latest.current
    if (!familyId || familyId === '-1') return setKnown({...nothing, status: 'ready'})
    const show = async (reply: SceneListsReply | undefined) => {
      const scenes = await withStates(readScenes(reply, familyId), familyId, kept)
      if (turn === latest.current) setKnown({familyId, status: 'ready', scenes})
    }
    if (!kept) setKnown({...shown, status: 'loading'})
    const asked = getMixtureHomeList({familyId, uuid: readApp().uuid})
    const fromPhone = kept && showKept(keptUnder, show)
    try {
      const reply = await asked
      // An older list never covers this one.
      await fromPhone
      await show(reply)
      if (kept) storage.save(keptUnder, reply).catch(reportError)
    } catch (failure) {
      reportError(failure)
      if (await fromPhone) return
      if (turn === latest.current) setKnown({familyId, status: 'failed', scenes: []})
    }
  }

  /** The phone's shortcuts have changed, not the scenes. */
  async function renewStates() {
    const turn = latest.current
    try {
      const states = await askPhone(shown.scenes, familyId)
      if (turn === latest.current) setKnown(known => ({...known, scenes: mergeSceneStates(known.scenes, states)}))
    } catch (failure) {
      reportError(failure)
      if (kept) return
      if (turn === latest.current) setKnown({familyId, status: 'failed', scenes: []})
    }
  }

  const start = useEffectEvent(load)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another family has other scenes
  useEffect(() => void start(), [familyId])
  return {...shown, load, renewStates}
}

/** Whether the phone had a list to show. */
async function showKept(key: string, show: (reply: SceneListsReply) => Promise<void>): Promise<boolean> {
  try {
    const reply = await storage.get<SceneListsReply>(key)
    if (!reply?.sceneList) return false
    await show(reply)
    return true
  } catch (failure) {
    reportError(failure)
    return false
  }
}

async function withStates(scenes: readonly ShortcutScene[], familyId: string, canDoWithout: boolean) {
  try {
    return mergeSceneStates(scenes, await askPhone(scenes, familyId))
  } catch (failure) {
    if (!canDoWithout) throw failure
    reportError(failure)
    return scenes
  }
}

async function askPhone(scenes: readonly ShortcutScene[], familyId: string) {
  const list = scenes.map(({id, smartType}) => ({sceneId: String(id), sceneType: smartType, familyId}))
  const reply = await getSiriShortcut<{list?: (ShortcutState & {sceneId?: Id})[]} | undefined>({list})
  return reply?.list ?? []
}

function readScenes(reply: SceneListsReply | undefined, familyId: string): ShortcutScene[] {
  const list = reply?.sceneList ?? []
  if (!reply || !Array.isArray(list)) throw new Error('The reply has no list of scenes')
  return list
    .filter(record => typeof record === 'object' && record !== null)
    .map(readScene)
    .filter(scene => scene.familyId === undefined || sameId(scene.familyId, familyId))
}
