import {reportError} from '@app/runtime/errors/reportError'
import {announceToScreenReader} from '@app/ui/announceToScreenReader'
import {useEffect} from 'react'
import {useChat, useConversation} from '../conversation/useChat'
import {getAnnouncement} from './getAnnouncement'

/** Announces each new answer to screen readers after it has been typed out. */
export function useAnswerAnnouncements() {
  const {getState} = useConversation()
  const finished = useChat(({entries: [newest]}) =>
    newest?.kind === 'answer' && !newest.history && newest.stage === 'done' ? newest.id : undefined,
  )
  useEffect(() => {
    const [newest] = getState().entries
    if (!finished || newest?.kind !== 'answer') return
    try {
      announceToScreenReader(getAnnouncement(newest.items))
    } catch (failure) {
      // Only report the error. The answer also fails to render, and the chat shows a message in its place.
      reportError(failure)
    }
  }, [finished, getState])
}
