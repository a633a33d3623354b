import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useState} from 'react'
import type {AgentSuggestion} from '../../core/types'
import {useChat} from '../conversation/useChat'
import {fetchSuggestions, loadCachedSuggestions} from './suggestions'

type Suggestions = readonly AgentSuggestion[]

/**
 * Returns the user's suggestions: the cached ones first, then new ones from the server. `onReady` is called once the
 * cache has been read.
 */
export function useSuggestions(userId: string | undefined, onReady: () => void): Suggestions {
  const isOnline = useChat(({online}) => online)
  const [cached, setCached] = useState<Suggestions>([])
  const [fresh, setFresh] = useState<Suggestions>([])
  const ready = useEffectEvent(onReady)
  useEffect(() => {
    loadCachedSuggestions(userId)
      .then(setCached)
      .catch(reportError)
      .finally(() => ready())
  }, [userId])

  const hasFresh = fresh.length > 0
  useEffect(() => {
    if (!isOnline || hasFresh) return
    fetchSuggestions(userId)
      .then(list => {
        if (list.length > 0) setFresh(list)
      })
      .catch(reportError)
  }, [userId, isOnline, hasFresh])
  return hasFresh ? fresh : cached
}
