import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecords} from '@app/runtime/parse/toRecords'
import {verifyOnLostResponse} from '@app/runtime/request/verifyOnLostResponse'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useRef} from 'react'
import {isHomeId} from '../../core/screenFamily'
import {getSmartBaseList} from '../../core/services/sceneServices'
import {toSmartTypeCode} from '../../core/toSmartTypeCode'
import type {Id, SmartType} from '../../core/types'

async function fetchSceneList(familyId: string, smartType: SmartType) {
  if (!isHomeId(familyId)) return []
  const response = await getSmartBaseList({familyId, smartType: toSmartTypeCode(smartType)})
  return toRecords(response?.result)
}

/**
 * Fetches the scenes that exist before a new one is created. Returns undefined if the server responds with an error.
 * Rejects if it doesn't respond, as creating the scene would fail as well.
 */
async function fetchExistingScenes(familyId: string, smartType: SmartType) {
  try {
    return await fetchSceneList(familyId, smartType)
  } catch (failure) {
    const {code} = getThrownFields<{code: unknown}>(failure)
    const hasResponse = Boolean(code)
    if (!hasResponse) throw failure
    return undefined
  }
}

interface NewScene {
  name: string | undefined
  create(): Promise<Id | undefined>
  /**
   * Called instead of `create` if an earlier attempt has created the scene, although its response was lost. Updates
   * that scene, or deletes it before creating another one.
   */
  replace(createdId: Id): Promise<Id | undefined>
}

/**
 * Returns a function that creates a scene on the server without duplicates, and resolves with its ID. If the response is
 * lost, it looks for a new scene with the same name. The next attempt searches again, and only creates the scene if it
 * finds none.
 */
export function useCreateSceneOnce(
  familyId: string,
  smartType: SmartType,
): (scene: NewScene) => Promise<Id | undefined> {
  /** Scenes that existed before the first attempt. Undefined if they couldn't be fetched. */
  const oldScenes = useRef<Awaited<ReturnType<typeof fetchExistingScenes>>>(undefined)
  /**
   * Names sent in attempts that got no response. There can be several, as the user may rename the scene before a retry.
   */
  const unansweredNames = useRef<unknown[]>([])
  const beginRequest = useRaceGuard()

  /** Returns the ID of the scene that an unanswered attempt has created, if it has. */
  async function findCreatedScene(): Promise<Id | undefined> {
    const knownScenes = oldScenes.current
    // Without the old scenes, a new one can't be recognized.
    if (!knownScenes) return undefined
    const scenes = await fetchSceneList(familyId, smartType)
    const newScenes = scenes.filter(({id}) => !knownScenes.some(known => isSameId(known.id, id)))
    return newScenes.find(({name}) => unansweredNames.current.includes(name))?.id
  }

  return async ({name, create, replace}) => {
    const isWanted = beginRequest()
    const isRetry = unansweredNames.current.length > 0
    let createdId: Id | undefined
    if (isRetry) {
      createdId = await findCreatedScene()
    } else {
      // Fetch the list right before sending, so that a scene that someone else created while the screen was open isn't
      // taken for this one.
      oldScenes.current = await fetchExistingScenes(familyId, smartType)
    }
    // If the user has left the screen, never settle, so that no result or error is shown.
    if (!isWanted()) return new Promise<never>(() => undefined)
    if (createdId !== undefined) return replace(createdId)
    return verifyOnLostResponse(create(), () => {
      unansweredNames.current.push(name)
      return findCreatedScene()
    })
  }
}
