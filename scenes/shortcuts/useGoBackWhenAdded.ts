import type {SceneNavigation, SceneScreenProps} from '../core/routes'
import {useSceneMessages} from '../core/useSceneMessages'

/** Props of the screens that choose the home or device for a predefined shortcut. */
export type TargetPageProps = SceneScreenProps<'SiriFamilyList' | 'SiriFamilyDeviceList'>

/** Leaves the screen once the shortcut has been added to Siri. */
export const useGoBackWhenAdded = (navigation: SceneNavigation): void =>
  useSceneMessages({
    siriShortcutChange() {
      if (navigation.canGoBack()) navigation.goBack()
    },
  })
