import {useEffect, useEffectEvent} from 'react'
import type {FamilyReply} from '../common/useFamilyReply'
import {useStaleNotice} from '../common/useStaleNotice'
import {sendSceneMessage} from '../core/messages'

export interface TabReports {
  /** It is the list in view; the other one takes no more room than the screen has. */
  autoHeight: boolean
  /** Content is shown. */
  activityCallback?: ((source: 'cache' | 'network') => void) | undefined
}

/** Tells the home screen how one of its lists is getting on. */
export function useTabReports(reply: FamilyReply<unknown>, {autoHeight, activityCallback}: TabReports): void {
  const {from, ended} = reply
  useStaleNotice(reply, autoHeight)

  const shown = useEffectEvent((source: 'cache' | 'network') => activityCallback?.(source))
  useEffect(() => {
    if (from) shown(from)
  }, [from])

  useEffect(() => {
    if (ended) sendSceneMessage({messageType: 'refreshFinished'})
  }, [ended])
}
