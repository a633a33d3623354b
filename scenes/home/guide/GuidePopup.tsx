import {createStorage} from '@app/runtime/storage/createStorage'
import {useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {GuidePages} from '../../common/page/GuidePages'
import {useApp} from '../../core/appModel'
import {getPopupGuide} from '../../core/request'
import {GuideHighlight} from './GuideHighlight'
import type {GuideElementRect} from './maskOutline'
import {nextGuide} from './nextGuide'

interface FunctionGuidePage {
  picUrls?: string[]
  title?: string
  content?: string
  contentText?: string
  button?: string
}

interface FunctionGuideItem {
  id?: string
  screenName?: string
  elementId?: string
  pageList?: FunctionGuidePage[]
}

interface GuidePopupProps {
  /** Storage namespace for the positions of elements and the IDs of guides already shown. */
  spaceName: string
  /** Element to highlight immediately. If omitted, the screen's next guide is shown first. */
  elementId?: string
  /** Space between the element and the dark overlay. */
  widthOffset?: number
  heightOffset?: number
  /** Called when there is nothing left to show. */
  onClose?(): void
}

const SHOWN = 'GuidePopup_ShownGuides'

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
 * Introduces a feature of the current screen: first the pages of a guide, then a highlight of the element they
 * describe.
 */
export function GuidePopup({spaceName, elementId, widthOffset, heightOffset, onClose}: GuidePopupProps) {
  const {name} = useRoute()
  const userId = useApp(app => app.userId)
  const [guide, setGuide] = useState<FunctionGuideItem>()
  const [rect, setRect] = useState<GuideElementRect>()
  const storage = createStorage({namespace: spaceName})
  const seenBy = `${userId}_${name}`

  async function highlight(element: string | undefined) {
    const place = element ? await storage.get<GuideElementRect>(element) : null
    if (place) setRect(place)
    else onClose?.()
  }

  async function findGuide() {
    const {guideList} = await getPopupGuide<{guideList?: FunctionGuideItem[]}>({isRn: 1, hashCode: ''})
    const shown = listsOf(await storage.get(SHOWN))[seenBy] ?? []
    const next = userId ? nextGuide(guideList, name, shown) : undefined
    if (next?.pageList?.length) setGuide(next)
  }

  const start = useEffectEvent((element?: string) => (element ? highlight(element) : findGuide()))
  useEffect(() => {
    // Ignore failures, because the screen also works without a guide.
    start(elementId).catch(() => undefined)
  }, [elementId])

  async function finish() {
    setGuide(undefined)
    await storage.update(SHOWN, stored => {
      const lists = listsOf(stored)
      return {...lists, [seenBy]: [...(lists[seenBy] ?? []), guide?.id]}
    })
    await highlight(guide?.elementId)
  }

  if (guide?.pageList) {
    const pages = guide.pageList.map(({picUrls = [], title, content, contentText, button}) => ({
      pictures: picUrls.map(uri => ({uri})),
      title,
      texts: [content, contentText],
      button,
    }))
    return (
      <GuidePages visible pages={pages} colors={colors} elementIds={elementIds} onFinish={finish} onClose={finish} />
    )
  }
  if (!rect) return null
  const leave = () => {
    setRect(undefined)
    onClose?.()
  }
  return <GuideHighlight rect={rect} widthOffset={widthOffset} heightOffset={heightOffset} onPress={leave} />
}

function listsOf(stored: unknown): Record<string, unknown[]> {
  return stored && typeof stored === 'object' ? (stored as Record<string, unknown[]>) : {}
}
