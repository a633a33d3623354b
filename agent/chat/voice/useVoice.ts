import {useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useEffect, useState, useSyncExternalStore} from 'react'
import {AppState} from 'react-native'
import {isBusy} from '../conversation/chatReducer'
import {useChat, useConversation} from '../conversation/useChat'
import {createVoice, type Voice} from './createVoice'
import type {VoiceRun} from './voiceReducer'

/** Voice input of the chat. Recognized speech is sent as a question. */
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
    // Another question was sent in the meantime, and the input bar is locked until its answer arrives.
    if (isTurn) voice.stop(false)
  }, [voice, isTurn])
  useEffect(() => {
    // On iOS, screens aren't notified when the user leaves the app. Only `background` counts, because the app is also
    // `inactive` under a system dialog or notification.
    const subscription = AppState.addEventListener('change', state => state === 'background' && voice.stop(false))
    return () => subscription.remove()
  }, [voice])
  return {voice, run}
}
