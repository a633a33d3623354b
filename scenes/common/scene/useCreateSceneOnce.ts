import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecords} from '@app/runtime/parse/toRecords'
import {verifyOnLostResponse} from '@app/runtime/request/verifyOnLostResponse'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useRef} from 'react'
import {isHomeId} from '../../core/screenFamily'
import {getSmartBaseList} from '../../core/services/sceneServices'
import type {Id, SmartType} from '../../core/types'

async function fetchSceneList(familyId: string, smartType: SmartType) {
  if (!isHomeId(familyId)) return []
  return toRecords((await getSmartBaseList({familyId, smartType: smartType === 'scene' ? 1 : 2}))?.result)
}

interface NewScene {
  name: string | undefined
  create(): Promise<Id | undefined>
  /**
   * Called instead of `create` if an earlier attempt has created the scene, although its response was lost. Must not
   * leave two scenes.
   */
  replace(createdId: Id): Promise<Id | undefined>
}

/**
 * Returns a function that creates a scene on the server without duplicates, and resolves with its ID. If the response is
 * lost, it looks for a new scene with the same name. If that fails, too, the next attempt searches again.
 */
export function useCreateSceneOnce(
  familyId: string,
  smartType: SmartType,
): (scene: NewScene) => Promise<Id | undefined> {
  /** Scenes that existed before the first unanswered request. */
  const existingScenes = useRef<Awaited<ReturnType<typeof fetchSceneList>>>(undefined)
  /** Names of scenes whose requests got no response. */
  const unansweredNames = useRef<unknown[]>([])
  const beginRequest = useRaceGuard()

  async function find(): Promise<Id | undefined> {
    const old = existingScenes.current
    if (unansweredNames.current.length === 0 || !old) return undefined
    const now = await fetchSceneList(familyId, smartType)
    return now.find(
      ({id, name}) => unansweredNames.current.includes(name) && !old.some(scene => isSameId(scene.id, id)),
    )?.id
  }

  return async ({name, create, replace}) => {
    const isWanted = beginRequest()
    const createdId = await find()
    // Fetch the list right before sending, so that a scene that someone else created while the screen was open isn't
    // taken for this one.
    if (unansweredNames.current.length === 0)
      existingScenes.current = await fetchSceneList(familyId, smartType).catch(failure => {
        // Without a response from the server, creating the scene would fail as well, so don't try. Ignore errors that
        // the server returns.
        const {code} = getThrownFields<{code: unknown}>(failure)
        if (!code) throw failure
        return undefined
      })
    // If the user has left the screen, never settle, so that no result or error is shown.
    if (!isWanted()) return new Promise<never>(() => undefined)
    if (createdId !== undefined) return replace(createdId)
    return verifyOnLostResponse(create(), () => {
      unansweredNames.current.push(name)
      return find()
    })
  }
}
