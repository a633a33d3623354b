import {Toast} from '@app/kits/scene/Toast'
import {t} from '@app/runtime/i18n/t'
import {useEffect, useEffectEvent, useReducer, useRef, useState} from 'react'
import {nothing} from '../common/nothing'
import {type FeedStart, progressStore} from '../core/progressStore'
import {productEnjoy} from '../core/services/productServices'
import {videoListGet} from '../core/services/videoServices'
import type {ProductVideo} from '../core/types'
import {emptyFeed, feedReducer, isAtEnd, pageToLoad} from './feedReducer'

const PAGE_SIZE = 30

const noStart: FeedStart = {
  film: {videoUrl: '', videoMainTitle: '', videoSubTitle: ''},
  currentTime: 0,
  isMuted: false,
  shouldSyncOnBack: false,
}

/** The films of the feed: the one that the user came from, then what the server lists for it. */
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
    const answer = await videoListGet({page, pageSize: PAGE_SIZE, productId}).catch(nothing)
    send({type: 'page', page, list: answer?.list, total: answer?.total ?? 0})
  })
  useEffect(() => {
    if (next !== undefined) void ask(next)
  }, [next])

  const hasToldEnd = useRef(false)
  const atEnd = isAtEnd(feed)
  useEffect(() => {
    if (!atEnd || hasToldEnd.current) return
    hasToldEnd.current = true
    Toast.info(t('common_nothing_more_left_toast'))
  }, [atEnd])

  return {
    ...feed,
    /** Nothing until it has been read. */
    start,
    send,
    /** Likes a film's product, or takes the like back. */
    async like({productId, enjoySwitch, enjoyFlag}: ProductVideo) {
      if (productId === undefined || enjoySwitch !== 1) return
      const status = enjoyFlag === 1 ? 0 : 1
      if (await productEnjoy({productId, status}).catch(nothing)) send({type: 'liked', productId, status})
    },
  }
}
