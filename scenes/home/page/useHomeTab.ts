import {useEffect, useEffectEvent, useState} from 'react'
import {useApp} from '../../core/appModel'
import {useSceneMessages} from '../../core/useSceneMessages'
import {HomeTab, showsRecommended} from './homeTab'

/**
 * Selected tab of the home screen, as set by the launch parameters, a tap or a message. Changing it scrolls the page to
 * the top.
 */
export function useHomeTab(scrollToTop: () => void) {
  const subIndex = useApp(app => app.subIndex)
  const [asked, setAsked] = useState(subIndex)
  const [tab, setTab] = useState<HomeTab>(() =>
    Number(subIndex) === HomeTab.MyScenes || !showsRecommended() ? HomeTab.MyScenes : HomeTab.Recommended,
  )
  const choose = (index: unknown) => {
    if (index === undefined || !showsRecommended()) return
    setTab(Number(index) === HomeTab.MyScenes ? HomeTab.MyScenes : HomeTab.Recommended)
  }
  if (asked !== subIndex) {
    setAsked(subIndex)
    if (subIndex) choose(subIndex)
  }
  useSceneMessages({tabChange: ({subIndex}) => choose(subIndex)}, {wrapped: true})

  const toTop = useEffectEvent(scrollToTop)
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to the top whenever the tab changes
  useEffect(() => toTop(), [tab])
  return [tab, choose] as const
}
