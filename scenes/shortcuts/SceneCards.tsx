import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import type {FamilyData} from '../common/scene/useFamilyData'
import {getVelariImageUri} from '../core/images'
import type {SceneNavigation} from '../core/routes'
import {addSceneShortcut} from './addSceneShortcut'
import {SiriSceneItem} from './SiriSceneItem'
import type {ShortcutScene} from './shortcutStates'

interface SceneCardsProps {
  /** Name of the screen that shows the cards, used in their element IDs. */
  from: string
  navigation: SceneNavigation
  scenes: Pick<FamilyData<ShortcutScene[]>, 'value' | 'status' | 'reload'>
  familyId: string
  /** Role of the user in the home. */
  role: string
}

/** Cards of the scenes, or a placeholder if there are none or they failed to load. */
export function SceneCards({from, navigation, scenes: {value, status, reload}, familyId, role}: SceneCardsProps) {
  // Without a home, there is no `value` even after loading.
  const loadedScenes = status === 'ready' ? (value ?? []) : value
  if (!loadedScenes) return status === 'failed' && <NetworkErrorView onRefresh={reload} style={styles.fill} />
  if (loadedScenes.length === 0) return <NoScenes />
  return loadedScenes.map(scene => (
    <SiriSceneItem
      key={`${scene.smartType}-${scene.id}`}
      from={from}
      item={scene}
      rightActionCallback={scene => addSceneShortcut(navigation, scene, {familyId, role})}
    />
  ))
}

const NoScenes = () => (
  <EmptyView
    emptyImage={getVelariImageUri('common_pic_smart')}
    content={t('smart_scene_main_scene_empty')}
    style={styles.fill}
  />
)

const styles = StyleSheet.create({fill: {flexGrow: 1}})
