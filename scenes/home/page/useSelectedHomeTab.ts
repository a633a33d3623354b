import {useOnChange} from '@app/ui/useOnChange'
import {useEffect, useEffectEvent, useState} from 'react'
import {useApp} from '../../core/appModel'
import {HomeTab} from '../../core/homeTab'
import {useHomeMessages} from '../useHomeMessages'
import {shouldShowRecommended} from './shouldShowRecommended'

/**
 * Holds the selected tab of the home screen. Launch parameters and messages can change it, too. Every change scrolls to
 * the top.
 */
export function useSelectedHomeTab(scrollToTop: () => void) {
  const subIndex = useApp(app => app.subIndex)
  const [tab, setTab] = useState(() => parseTab(subIndex))
  const selectTab = (index: unknown) => {
    if (index !== undefined) setTab(parseTab(index))
  }

  useOnChange(subIndex, () => {
    // Launches that don't ask for a tab have the index 0, so keep the selected one.
    if (subIndex) selectTab(subIndex)
  })
  useHomeMessages({tabChange: ({subIndex}) => selectTab(subIndex)})

  const toTop = useEffectEvent(scrollToTop)
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to the top whenever the tab changes
  useEffect(() => toTop(), [tab])
  return [tab, selectTab] as const
}

/** Parses the index of a tab, which the host can send as a string. Without recommended scenes, there is only one tab. */
function parseTab(index: unknown): HomeTab {
  if (!shouldShowRecommended()) return HomeTab.MyScenes
  return Number(index) === HomeTab.MyScenes ? HomeTab.MyScenes : HomeTab.Recommended
}
