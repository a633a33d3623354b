import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useResume} from '@app/runtime/plugin/useResume'
import {useFamilyData} from '../common/scene/useFamilyData'
import {readApp} from '../core/appModel'
import {getSiriShortcut} from '../core/bridge'
import {mergeSavedScene} from '../core/mergeSavedScene'
import {parseFamilyScenes} from '../core/parseFamilyScenes'
import {parseRecords} from '../core/parseRecord'
import {SCENE_CACHE_KEY} from '../core/sceneCache'
import {getMixtureHomeList, type SceneListsReply} from '../core/services/sceneServices'
import type {Id} from '../core/types'
import {useSceneMessages} from '../core/useSceneMessages'
import type {ShortcutState} from './shortcutRecords'
import {mergeSceneStates, type ShortcutScene} from './shortcutStates'

interface Options {
  familyId: string
  /** Whether to show cached scenes first. Scenes then also appear if their shortcut states can't be fetched. */
  cached: boolean
}

/** Returns the manual scenes of a home with their shortcut states. */
export function useShortcutScenes({familyId, cached}: Options) {
  const data = useFamilyData({
    familyId,
    // Shares the cached scenes with `HomeScreen`.
    key: cached ? SCENE_CACHE_KEY : undefined,
    requestData: familyId => getMixtureHomeList({familyId, uuid: readApp().uuid}),
    /** Also fetches the shortcut states of the scenes, as each scene is shown with its own. */
    async parseData(response, familyId) {
      const {sceneList} = response as SceneListsReply
      const [manualScenes] = parseFamilyScenes(familyId, sceneList)
      const scenes = manualScenes.map(withDisplayName)
      const fetching = fetchShortcutStates(scenes, familyId)
      const states = cached ? await fetching.catch(reportAndReturnNoStates) : await fetching
      return mergeSceneStates(scenes, states)
    },
    failedText: t('common_network_anomaly'),
  })

  useSceneMessages({
    // Without this update, a scene that had no actions would still be treated as empty after the user has added some.
    refreshList({saved}) {
      if (saved) data.change(scenes => mergeSavedScene(scenes, saved))
    },
    async siriShortcutChange() {
      const states = await fetchShortcutStates(data.value ?? [], familyId).catch(reportAndReturnNoStates)
      data.change(scenes => mergeSceneStates(scenes, states))
    },
  })
  useResume(() => void data.refetch())
  return data
}

/** The server may list an automation among the manual scenes. Its name is in `automationName`. */
const withDisplayName = (scene: ShortcutScene & {automationName?: string}): ShortcutScene => ({
  ...scene,
  name: scene.automationName || scene.name,
})

type SceneState = ShortcutState & {sceneId?: Id}

async function fetchShortcutStates(scenes: readonly ShortcutScene[], familyId: string): Promise<SceneState[]> {
  const list = scenes.map(({id, smartType}) => ({sceneId: String(id), sceneType: smartType, familyId}))
  const response = await getSiriShortcut({list})
  return parseRecords(response?.list)
}

function reportAndReturnNoStates(failure: unknown): SceneState[] {
  reportError(failure)
  return []
}
