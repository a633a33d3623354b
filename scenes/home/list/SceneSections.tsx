import type {FamilyData} from '../../common/scene/useFamilyData'
import {sendSceneMessage} from '../../core/messages'
import {ListPlaceholder} from '../ListPlaceholder'
import {type SceneCardProps, SceneSwipeList} from './SceneSwipeList'
import {hasScenes, type SceneLists} from './sceneLists'

interface SceneSectionsProps {
  lists: FamilyData<SceneLists>
  /** Height of the placeholder, error or spinner displayed instead of scenes. */
  areaHeight: number
  cards: SceneCardProps
}

/** Scenes of a home or a device, or a placeholder that tells why there are none. */
export function SceneSections({lists, areaHeight, cards}: SceneSectionsProps) {
  const {value} = lists
  if (value && hasScenes(value)) return <SceneSwipeList lists={value} cards={cards} />
  // Also reloads the home mode above the scenes, which doesn't show its own errors.
  const refresh = () => sendSceneMessage({messageType: 'refreshList'})
  return <ListPlaceholder list={lists} height={areaHeight} onRefresh={refresh} />
}
