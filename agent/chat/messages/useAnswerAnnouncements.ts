import {reportError} from '@app/runtime/errors/reportError'
import {announceToScreenReader} from '@app/ui/announceToScreenReader'
import {useEffect} from 'react'
import type {ChatState} from '../conversation/entries'
import {useChat, useConversation} from '../conversation/useChat'
import {getAnnouncement} from './getAnnouncement'

/** Announces each new answer to screen readers after it has been typed out. */
export function useAnswerAnnouncements() {
  const {getState} = useConversation()
  const finishedAnswerId = useChat(getFinishedAnswerId)
  useEffect(() => {
    const [newest] = getState().entries
    if (!finishedAnswerId || newest?.kind !== 'answer') return
    try {
      announceToScreenReader(getAnnouncement(newest.items))
    } catch (failure) {
      // Only report the error. The answer also fails to render, and the chat shows a message in its place.
      reportError(failure)
    }
  }, [finishedAnswerId, getState])
}

/** Returns the ID of the newest entry if it is a new answer that has been typed out. */
function getFinishedAnswerId({entries}: ChatState): string | undefined {
  const newest = entries[0]
  if (newest?.kind !== 'answer' || newest.history) return undefined
  return newest.stage === 'done' ? newest.id : undefined
}
