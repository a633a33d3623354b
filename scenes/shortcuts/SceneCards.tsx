import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import type {SceneNavigation} from '../core/openScreen'
import {getVelariImageUri} from '../core/pictures'
import {addScene} from './addScene'
import {SiriSceneItem} from './SiriSceneItem'
import type {ShownScenes} from './useShortcutScenes'

interface SceneCardsProps {
  navigation: SceneNavigation
  scenes: ShownScenes & {load(): unknown}
  /** The user's in the family. */
  role: string
}

/** A card for each scene, or what there is to say without one. */
export function SceneCards({navigation, scenes: {familyId, status, scenes, load}, role}: SceneCardsProps) {
  if (status === 'failed') return <NetworkErrorView onRefresh={load} style={styles.fill} />
  if (status === 'ready' && scenes.length === 0)
    return (
      <EmptyView
        emptyImage={getVelariImageUri('common_pic_smart')}
        content={t('smart_scene_main_scene_empty')}
        style={styles.fill}
      />
    )
  return scenes.map(scene => (
    <SiriSceneItem
      key={`${scene.smartType}-${scene.id}`}
      item={scene}
      rightActionCallback={scene => addScene(navigation, scene, {familyId, role})}
    />
  ))
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
