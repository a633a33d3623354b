import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import type {FamilyReply} from '../../common/scene/useFamilyReply'
import {sendSceneMessage} from '../../core/messages'
import {getVelariImageUri} from '../../core/pictures'
import {Waiting} from '../Waiting'
import {type SceneCards, SceneSwipeList} from './SceneSwipeList'
import {hasScenes, type SceneLists} from './sceneLists'

interface SceneSectionsProps {
  lists: FamilyReply<SceneLists>
  /** Height of the placeholder displayed if there are no scenes. */
  areaHeight: number
  cards: SceneCards
}

/** A home's scenes, or a placeholder that tells why there are none. */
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
  return status && <Waiting height={areaHeight} />
}
