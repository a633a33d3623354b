import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import type {FamilyData} from '../../common/scene/useFamilyData'
import {getVelariImageUri} from '../../core/images'
import {sendSceneMessage} from '../../core/messages'
import {ListSpinner} from '../ListSpinner'
import {type SceneCardProps, SceneSwipeList} from './SceneSwipeList'
import {hasScenes, type SceneLists} from './sceneLists'

interface SceneSectionsProps {
  lists: FamilyData<SceneLists>
  /** Height of the placeholder, error or spinner displayed instead of scenes. */
  areaHeight: number
  cards: SceneCardProps
}

/** Scenes of a home or a device, or a placeholder that tells why there are none. */
export function SceneSections({lists: {value, status, errorMsg}, areaHeight, cards}: SceneSectionsProps) {
  if (value && hasScenes(value)) return <SceneSwipeList lists={value} cards={cards} />
  if (value || status === 'ready')
    return (
      <EmptyView
        height={areaHeight}
        emptyImage={getVelariImageUri('common_pic_smart')}
        content={t('smart_scene_main_scene_empty')}
      />
    )
  if (status === 'failed') {
    // Also reloads the home mode above the scenes, which doesn't show its own errors.
    const refresh = () => sendSceneMessage({messageType: 'refreshList'})
    return <NetworkErrorView height={areaHeight} errorMsg={errorMsg} onRefresh={refresh} />
  }
  return status && <ListSpinner height={areaHeight} />
}
