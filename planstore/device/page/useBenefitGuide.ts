import {type RefObject, useCallback, useEffect, useEffectEvent, useState} from 'react'
import type {ScrollView} from 'react-native'
import {caches} from '../../core/caches'

/** The walk through the benefits, which each user gets once. `isReady`: the benefits of a running plan stand there. */
export function useBenefitGuide(isReady: boolean, scroll: RefObject<ScrollView | null>) {
  const [isOpen, setOpen] = useState(false)
  const begin = useEffectEvent(() => {
    if (caches.GuideFlagStore.read()?.data) return
    caches.GuideFlagStore.write(undefined, {data: true})
    setOpen(true)
  })
  useEffect(() => {
    if (isReady) begin()
  }, [isReady])
  const close = useCallback(() => {
    setOpen(false)
    scroll.current?.scrollTo({y: 0})
  }, [scroll])
  return {isOpen, close}
}
