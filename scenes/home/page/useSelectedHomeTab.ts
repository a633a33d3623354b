import {useEffect, useEffectEvent, useState} from 'react'
import {useApp} from '../../core/appModel'
import {useSceneMessages} from '../../core/useSceneMessages'
import {HomeTab, shouldShowRecommended} from './homeTab'

/**
 * Holds the selected tab of the home screen. Launch parameters and messages can change it, too. Every change scrolls to
 * the top.
 */
export function useSelectedHomeTab(scrollToTop: () => void) {
  const subIndex = useApp(app => app.subIndex)
  const [appliedSubIndex, setAppliedSubIndex] = useState(subIndex)
  const [tab, setTab] = useState<HomeTab>(() =>
    Number(subIndex) === HomeTab.MyScenes || !shouldShowRecommended() ? HomeTab.MyScenes : HomeTab.Recommended,
  )
  const choose = (index: unknown) => {
    if (index === undefined || !shouldShowRecommended()) return
    setTab(Number(index) === HomeTab.MyScenes ? HomeTab.MyScenes : HomeTab.Recommended)
  }
  if (appliedSubIndex !== subIndex) {
    setAppliedSubIndex(subIndex)
    if (subIndex) choose(subIndex)
  }
  useSceneMessages({tabChange: ({subIndex}) => choose(subIndex)}, {acceptsWrapped: true})

  const toTop = useEffectEvent(scrollToTop)
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to the top whenever the tab changes
  useEffect(() => toTop(), [tab])
  return [tab, choose] as const
}
