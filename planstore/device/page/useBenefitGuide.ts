import {type RefObject, useCallback, useState} from 'react'
import type {ScrollView} from 'react-native'
import {caches} from '../../core/caches'

/** The walk through the benefits, which each user gets once. `isReady`: they stand there, and nothing else is about to open. */
export function useBenefitGuide(isReady: boolean, scroll: RefObject<ScrollView | null>) {
  const [state, setState] = useState<'waiting' | 'open' | 'over'>('waiting')
  if (isReady && state === 'waiting') setState(caches.GuideFlagStore.read()?.data ? 'over' : 'open')
  const close = useCallback(() => {
    setState('over')
    scroll.current?.scrollTo({y: 0})
  }, [scroll])
  return {isOpen: state === 'open', shown: () => caches.GuideFlagStore.write(undefined, {data: true}), close}
}
