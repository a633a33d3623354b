import {useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useEffect, useState, useSyncExternalStore} from 'react'
import {AppState} from 'react-native'
import {isBusy} from '../conversation/chatReducer'
import {useChat, useConversation} from '../conversation/useChat'
import {createVoice, type Voice} from './createVoice'
import type {VoiceRun} from './voiceReducer'

/** Speech of the page's user; what was said is asked. */
export function useVoice(): {voice: Voice; run: VoiceRun} {
  const {send} = useConversation()
  const [voice] = useState(() => createVoice(content => send({content})))
  const run = useSyncExternalStore(voice.subscribe, voice.read)
  const isOnline = useChat(chat => chat.online)
  const isTurn = useChat(isBusy)

  useHostEvent('FRONT_UPLOAD_FILE_STATUS_NOTICE', voice.notice)
  useHostEvent('onSpeechResult', voice.hear)
  useEffect(() => {
    voice.open()
    return voice.close
  }, [voice])
  useEffect(() => voice.setOnline(isOnline), [voice, isOnline])
  useEffect(() => {
    // Something else was asked meanwhile, and the bar can't be used until the answer is there.
    if (isTurn) voice.stop(false)
  }, [voice, isTurn])
  useEffect(() => {
    // An iPhone tells no page that its user has left the app, which is only inactive under a question or a notice.
    const subscription = AppState.addEventListener('change', state => state === 'background' && voice.stop(false))
    return () => subscription.remove()
  }, [voice])
  return {voice, run}
}
