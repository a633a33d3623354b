import {createStorage} from '@app/runtime/storage/createStorage'
import {useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {type GuidePage, GuideSheet} from '../../common/page/GuideSheet'
import {useApp} from '../../core/appModel'
import {fetchPopupGuide} from '../../core/services/fetchPopupGuide'
import {GuideHighlight, type HighlightOptions} from './GuideHighlight'
import {getNextGuide} from './getNextGuide'

interface GuidePopupProps extends HighlightOptions {
  /** Element to highlight immediately. If omitted, the screen's next guide is shown first. */
  elementId?: string
}

/** Guide to a feature of the current screen, or only the highlight of the element that a guide has described. */
export const GuidePopup = ({elementId, ...options}: GuidePopupProps) =>
  elementId ? <GuideHighlight elementId={elementId} {...options} /> : <NextGuide {...options} />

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
 * Fetches the current screen's guides and shows the first one that the user hasn't seen: a sheet with several pages,
 * then a highlight of the element that they describe.
 */
function NextGuide(options: HighlightOptions) {
  const {name} = useRoute()
  const userId = useApp(app => app.userId)
  const [guide, setGuide] = useState<FeatureGuideItem>()
  const [highlightedId, setHighlightedId] = useState<string>()
  const storage = createStorage({namespace: options.spaceName})
  const userScreenKey = `${userId}_${name}`

  const findGuide = useEffectEvent(async () => {
    const {guideList} = await fetchPopupGuide<{guideList?: FeatureGuideItem[]}>({isRn: 1, hashCode: ''})
    const stored = await storage.get(SHOWN_GUIDES_KEY)
    const shownIds = parseShownGuideIds(stored)[userScreenKey] ?? []
    const nextGuide = userId ? getNextGuide(guideList, name, shownIds) : undefined
    if (nextGuide?.pageList?.length) setGuide(nextGuide)
  })
  useEffect(() => {
    // Ignore failures, because the screen also works without a guide.
    findGuide().catch(() => undefined)
  }, [])

  async function finish() {
    setGuide(undefined)
    await storage.update(SHOWN_GUIDES_KEY, stored => {
      const idsByScreen = parseShownGuideIds(stored)
      const shownIds = idsByScreen[userScreenKey] ?? []
      return {...idsByScreen, [userScreenKey]: [...shownIds, guide?.id]}
    })
    if (guide?.elementId) setHighlightedId(guide.elementId)
    else options.onClose?.()
  }

  if (guide?.pageList) {
    const pages = guide.pageList.map(toGuidePage)
    return (
      <GuideSheet visible pages={pages} colors={colors} elementIds={elementIds} onFinish={finish} onClose={finish} />
    )
  }
  if (highlightedId) return <GuideHighlight elementId={highlightedId} {...options} />
  return null
}

/** Returns the IDs of the guides already shown, by user and screen. */
function parseShownGuideIds(stored: unknown): Record<string, unknown[]> {
  return stored && typeof stored === 'object' ? (stored as Record<string, unknown[]>) : {}
}

const toGuidePage = ({picUrls = [], title, content, contentText, button}: FeatureGuidePage): GuidePage => ({
  images: picUrls.map(uri => ({uri})),
  title,
  texts: [content, contentText],
  button,
})
