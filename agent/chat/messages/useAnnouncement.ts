import {reportError} from '@app/runtime/errors/reportError'
import {readOut} from '@app/ui/readOut'
import {useEffect} from 'react'
import {useChat, useConversation} from '../conversation/useChat'
import {announcement} from './announcement'

/** Tells a screen reader each new answer once, as a whole: it is drawn letter by letter. */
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
      // What can't be read can't be drawn either, and says so itself.
      reportError(failure)
    }
  }, [finished, read])
}
