import type {RouteProp} from '@react-navigation/native'
import type {SceneNavigation} from '../core/openScreen'
import {useSceneMessages} from '../core/useSceneMessages'
import type {ShortcutType} from './shortcutRecords'

/** Of the pages that choose what a fixed shortcut is about. */
export interface TargetPageProps {
  navigation: SceneNavigation
  /** `shortcutName`: the title under which the shortcut is added. */
  route: RouteProp<Record<string, {shortcutType: ShortcutType; shortcutName: string}>>
}

/** The page has done its work once the phone has the shortcut. */
export const useBackWhenAdded = (navigation: SceneNavigation): void =>
  useSceneMessages({
    siriShortcutChange() {
      if (navigation.canGoBack()) navigation.goBack()
    },
  })
