import {Toast} from '@app/kits/scene/Toast'
import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useEffect, useEffectEvent, useReducer, useRef} from 'react'
import {reportAndSkip} from '../common/reportAndSkip'
import {likesStore} from '../core/likesStore'
import {progressStore} from '../core/progressStore'
import {videoListGet} from '../core/services/videoServices'
import {feedReducer, getPageToFetch, initialFeedState, isAtEnd} from './feedReducer'

const PAGE_SIZE = 30
/** Longest delay between attempts to fetch a page, in milliseconds. */
const MAX_RETRY_DELAY_MS = 60_000

/** Manages the feed's videos. The first one is passed on by the previous screen, the others come from the server. */
export function useFeed() {
  const [feed, send] = useReducer(feedReducer, initialFeedState)
  useOnMount(async () => send({type: 'opened', start: await progressStore.takeEntry()}))

  const nextPage = getPageToFetch(feed)
  const fetchPage = useEffectEvent(async (page: number) => {
    const productId = feed.start?.video.productId
    if (productId === undefined) return
    send({type: 'pageRequested'})
    const storeLikes = likesStore.beginRequest()
    const response = await videoListGet({page, pageSize: PAGE_SIZE, productId}).catch(reportAndSkip)
    for (const video of response?.list ?? []) storeLikes(video.productId, video)
    send({type: 'page', page, response})
  })
  const {failures} = feed
  useEffect(() => {
    if (nextPage === undefined) return
    const timer = setTimeout(() => void fetchPage(nextPage), getRetryDelay(failures))
    return () => clearTimeout(timer)
  }, [nextPage, failures])

  const hasShownEnd = useRef(false)
  const atEnd = isAtEnd(feed)
  useEffect(() => {
    if (!atEnd || hasShownEnd.current) return
    hasShownEnd.current = true
    Toast.info(t('common_nothing_more_left_toast'))
  }, [atEnd])

  return {feed, send}
}

/** Returns the delay before a page is requested, in milliseconds. It doubles with each failed attempt. */
function getRetryDelay(failures: number): number {
  if (failures === 0) return 0
  return Math.min(MAX_RETRY_DELAY_MS, 1000 * 2 ** failures)
}
