import type {SceneNavigation, SceneScreenProps} from '../core/routes'
import {useSceneMessages} from '../core/useSceneMessages'

/** Of the pages that choose what a fixed shortcut is about. */
export type TargetPageProps = SceneScreenProps<'SiriFamilyList' | 'SiriFamilyDeviceList'>

/** The page has done its work once the phone has the shortcut. */
export const useBackWhenAdded = (navigation: SceneNavigation): void =>
  useSceneMessages({
    siriShortcutChange() {
      if (navigation.canGoBack()) navigation.goBack()
    },
  })
