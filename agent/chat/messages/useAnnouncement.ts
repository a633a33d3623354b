import {reportError} from '@app/runtime/errors/reportError'
import {readOut} from '@app/ui/readOut'
import {useEffect} from 'react'
import {useChat, useConversation} from '../conversation/useChat'
import {announcement} from './announcement'

/** Announces each new answer to screen readers once it is complete, as it is typed out letter by letter. */
export function useAnnouncement() {
  const {read} = useConversation()
  const finished = useChat(({entries: [newest]}) =>
    newest?.kind === 'answer' && !newest.history && newest.stage === 'done' ? newest.id : undefined,
  )
  useEffect(() => {
    const [newest] = read().entries
    if (!finished || newest?.kind !== 'answer') return
    try {
      readOut(announcement(newest.items))
    } catch (failure) {
      // An answer that can't be read also fails to render, and the chat shows an error in its place.
      reportError(failure)
    }
  }, [finished, read])
}
