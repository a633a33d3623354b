import {Toast} from '@app/kits/scene/Toast'
import {t} from '@app/runtime/i18n/t'
import {useEffect, useEffectEvent, useReducer, useRef, useState} from 'react'
import {nothing} from '../common/nothing'
import {likes, toggleLike} from '../core/likes'
import {type FeedStart, progressStore} from '../core/progressStore'
import {videoListGet} from '../core/services/videoServices'
import type {ProductVideo} from '../core/types'
import {emptyFeed, feedReducer, isAtEnd, pageToLoad} from './feedReducer'

const PAGE_SIZE = 30
/** Longest delay between attempts to fetch a page, in milliseconds. */
const LONGEST_PAUSE = 60_000

const noStart: FeedStart = {
  film: {videoUrl: '', videoMainTitle: '', videoSubTitle: ''},
  currentTime: 0,
  isMuted: false,
  shouldSyncOnBack: false,
}

/** Manages the feed's videos: first the one that the user came from, then those that the server returns for it. */
export function useFeed() {
  const [feed, send] = useReducer(feedReducer, emptyFeed)
  const [start, setStart] = useState<FeedStart>()

  useEffect(() => {
    void progressStore.takeEntry().then((found = noStart) => {
      setStart(found)
      send({type: 'opened', first: found.film})
    })
  }, [])

  const next = pageToLoad(feed)
  const ask = useEffectEvent(async (page: number) => {
    const productId = start?.film.productId
    if (productId === undefined) return
    send({type: 'asked'})
    const answered = likes.asking()
    const answer = await videoListGet({page, pageSize: PAGE_SIZE, productId}).catch(nothing)
    for (const film of answer?.list ?? []) answered(film.productId, film)
    send({type: 'page', page, list: answer?.list, total: answer?.total ?? 0})
  })
  const {failures} = feed
  useEffect(() => {
    if (next === undefined) return
    const timer = setTimeout(() => void ask(next), failures && Math.min(LONGEST_PAUSE, 1000 * 2 ** failures))
    return () => clearTimeout(timer)
  }, [next, failures])

  const hasToldEnd = useRef(false)
  const atEnd = isAtEnd(feed)
  useEffect(() => {
    if (!atEnd || hasToldEnd.current) return
    hasToldEnd.current = true
    Toast.info(t('common_nothing_more_left_toast'))
  }, [atEnd])

  return {
    ...feed,
    /** Undefined until it has been read from the storage. */
    start,
    send,
    /** Likes a video's product, or removes the like. */
    like({productId, ...told}: ProductVideo) {
      if (productId !== undefined) void toggleLike(productId, told)
    },
  }
}
