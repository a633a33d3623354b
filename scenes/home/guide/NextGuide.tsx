import {useOnMount} from '@app/runtime/screen/useOnMount'
import {createStorage} from '@app/runtime/storage/createStorage'
import {useRoute} from '@react-navigation/native'
import {useState} from 'react'
import {type GuidePage, GuideSheet} from '../../common/page/GuideSheet'
import {useApp} from '../../core/appModel'
import {fetchPopupGuide} from '../../core/services/fetchPopupGuide'
import {GuideHighlight, type HighlightOptions} from './GuideHighlight'
import {getNextGuide} from './getNextGuide'

/** Guide as the server sends it. */
interface GuideReply {
  id?: string
  screenName?: string
  /** Element to highlight after the last page. */
  elementId?: string
  pageList?: GuidePageReply[]
}

interface GuidePageReply {
  picUrls?: string[]
  title?: string
  content?: string
  contentText?: string
  button?: string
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
export function NextGuide(options: HighlightOptions) {
  const {name: screenName} = useRoute()
  const userId = useApp(app => app.userId)
  const [guide, setGuide] = useState<GuideReply>()
  const [highlightedId, setHighlightedId] = useState<string>()
  const storage = createStorage({namespace: options.spaceName})
  const userScreenKey = `${userId}_${screenName}`

  async function findGuide() {
    const {guideList} = await fetchPopupGuide<{guideList?: GuideReply[]}>({isRn: 1, hashCode: ''})
    const stored = await storage.get(SHOWN_GUIDES_KEY)
    const shownIds = parseShownGuideIds(stored)[userScreenKey] ?? []
    const nextGuide = getNextGuide(guideList, screenName, shownIds)
    if (userId && nextGuide?.pageList?.length) setGuide(nextGuide)
  }
  useOnMount(() => {
    // Ignore failures, because the screen also works without a guide.
    findGuide().catch(() => undefined)
  })

  const saveAsShown = ({id}: GuideReply) =>
    storage.update(SHOWN_GUIDES_KEY, stored => {
      const idsByScreen = parseShownGuideIds(stored)
      const shownIds = idsByScreen[userScreenKey] ?? []
      return {...idsByScreen, [userScreenKey]: [...shownIds, id]}
    })

  async function finish(shownGuide: GuideReply) {
    setGuide(undefined)
    await saveAsShown(shownGuide)
    if (shownGuide.elementId) setHighlightedId(shownGuide.elementId)
    else options.onClose?.()
  }

  if (guide?.pageList)
    return (
      <GuideSheet
        visible
        pages={guide.pageList.map(toGuidePage)}
        colors={colors}
        elementIds={elementIds}
        onClose={() => finish(guide)}
      />
    )
  if (highlightedId) return <GuideHighlight elementId={highlightedId} {...options} />
  return null
}

/** Returns the IDs of the guides already shown, by user and screen. */
function parseShownGuideIds(stored: unknown): Record<string, unknown[]> {
  return stored && typeof stored === 'object' ? (stored as Record<string, unknown[]>) : {}
}

const toGuidePage = ({picUrls = [], title, content, contentText, button}: GuidePageReply): GuidePage => ({
  images: picUrls.map(uri => ({uri})),
  title,
  texts: [content, contentText],
  button,
})
