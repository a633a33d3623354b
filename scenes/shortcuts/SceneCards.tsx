import {t} from '@app/runtime/i18n/t'
import {PagePlaceholder} from '../common/page/PagePlaceholder'
import type {FamilyData} from '../common/scene/useFamilyData'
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
  if (!value?.length) {
    // Cached scenes count as loaded, even if there are none.
    const load = {status: value ? 'ready' : status, reload}
    return <PagePlaceholder load={load} emptyText={t('smart_scene_main_scene_empty')} />
  }
  return value.map(scene => (
    <SiriSceneItem
      key={`${scene.smartType}-${scene.id}`}
      from={from}
      item={scene}
      rightActionCallback={scene => addSceneShortcut(navigation, scene, {familyId, role})}
    />
  ))
}
