import {createStorage} from '@app/runtime/storage/createStorage'
import {useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {GuideSheet} from '../../common/page/GuideSheet'
import {useApp} from '../../core/appModel'
import {fetchPopupGuide} from '../../core/services/fetchPopupGuide'
import {GuideHighlight} from './GuideHighlight'
import type {GuideElementRect} from './getMaskPath'
import {getNextGuide} from './getNextGuide'

interface FeatureGuidePage {
  picUrls?: string[]
  title?: string
  content?: string
  contentText?: string
  button?: string
}

interface FeatureGuideItem {
  id?: string
  screenName?: string
  elementId?: string
  pageList?: FeatureGuidePage[]
}

interface GuidePopupProps {
  /** Storage namespace for the positions of elements and the IDs of guides already shown. */
  spaceName: string
  /** Element to highlight immediately. If omitted, the screen's next guide is shown first. */
  elementId?: string
  /** Space between the element and the dark overlay. */
  widthOffset?: number
  heightOffset?: number
  /** Called when the highlight closes, or instead of showing it if the element's position is unknown. */
  onClose?(): void
}

const SHOWN_GUIDES_KEY = 'GuidePopup_ShownGuides'

/** Colors of the guide, which are the same in every plug-in, regardless of its theme. */
const colors = {
  page: '#F2F2F2',
  panel: '#FFFFFF',
  title: '#2c2c2c',
  text: '#8f8f8f',
  brand: '#f18d00',
  onBrand: '#FFFFFF',
  dot: '#ECECEC',
}
const elementIds = {next: 'GuidePopup_HelperModalSaveBtn_5f0c1e', close: 'GuidePopup_HelperModalCloseBtn_a81d37'}

/**
 * Guide to a feature of the current screen: first a sheet with several pages, then a highlight of the element that they
 * describe.
 */
export function GuidePopup({spaceName, elementId, widthOffset, heightOffset, onClose}: GuidePopupProps) {
  const {name} = useRoute()
  const userId = useApp(app => app.userId)
  const [guide, setGuide] = useState<FeatureGuideItem>()
  const [rect, setRect] = useState<GuideElementRect>()
  const storage = createStorage({namespace: spaceName})
  const userScreenKey = `${userId}_${name}`

  async function highlight(element: string | undefined) {
    const storedRect = element ? await storage.get<GuideElementRect>(element) : null
    if (storedRect) setRect(storedRect)
    else onClose?.()
  }

  async function findGuide() {
    const {guideList} = await fetchPopupGuide<{guideList?: FeatureGuideItem[]}>({isRn: 1, hashCode: ''})
    const stored = await storage.get(SHOWN_GUIDES_KEY)
    const shownIds = parseShownGuideIds(stored)[userScreenKey] ?? []
    const next = userId ? getNextGuide(guideList, name, shownIds) : undefined
    if (next?.pageList?.length) setGuide(next)
  }

  const start = useEffectEvent((element?: string) => (element ? highlight(element) : findGuide()))
  useEffect(() => {
    // Ignore failures, because the screen also works without a guide.
    start(elementId).catch(() => undefined)
  }, [elementId])

  async function finish() {
    setGuide(undefined)
    await storage.update(SHOWN_GUIDES_KEY, stored => {
      const idsByScreen = parseShownGuideIds(stored)
      const shownIds = idsByScreen[userScreenKey] ?? []
      return {...idsByScreen, [userScreenKey]: [...shownIds, guide?.id]}
    })
    await highlight(guide?.elementId)
  }

  if (guide?.pageList) {
    const pages = guide.pageList.map(({picUrls = [], title, content, contentText, button}) => ({
      images: picUrls.map(uri => ({uri})),
      title,
      texts: [content, contentText],
      button,
    }))
    return (
      <GuideSheet visible pages={pages} colors={colors} elementIds={elementIds} onFinish={finish} onClose={finish} />
    )
  }
  if (!rect) return null
  const closeHighlight = () => {
    setRect(undefined)
    onClose?.()
  }
  return <GuideHighlight rect={rect} widthOffset={widthOffset} heightOffset={heightOffset} onPress={closeHighlight} />
}

/** Returns the IDs of the guides already shown, by user and screen. */
function parseShownGuideIds(stored: unknown): Record<string, unknown[]> {
  return stored && typeof stored === 'object' ? (stored as Record<string, unknown[]>) : {}
}
