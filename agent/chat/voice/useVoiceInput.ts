import {useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useEffect, useState, useSyncExternalStore} from 'react'
import {AppState} from 'react-native'
import {isBusy} from '../conversation/chatReducer'
import {useChat, useConversation} from '../conversation/useChat'
import {createVoiceInput, type VoiceInput} from './createVoiceInput'
import type {VoiceState} from './voiceReducer'

/** Returns the chat's voice input, which sends recognized speech as a question. */
export function useVoiceInput(): {voice: VoiceInput; voiceState: VoiceState} {
  const {send} = useConversation()
  const [voice] = useState(() => createVoiceInput(content => send({content})))
  const voiceState = useSyncExternalStore(voice.subscribe, voice.getState)
  const isOnline = useChat(chat => chat.online)
  const isAnswerPending = useChat(isBusy)

  useHostEvent('FRONT_UPLOAD_FILE_STATUS_NOTICE', voice.handleUploadStatus)
  useHostEvent('onSpeechResult', voice.handleSpeechResult)
  useEffect(() => {
    voice.open()
    return voice.close
  }, [voice])
  useEffect(() => voice.setOnline(isOnline), [voice, isOnline])
  useEffect(() => {
    // Discard the recording when another question is sent, as the input bar is locked until its answer arrives.
    if (isAnswerPending) voice.stop(false)
  }, [voice, isAnswerPending])
  useEffect(() => {
    // Discard the recording when the user leaves the app. `inactive` doesn't count, as iOS also reports it under a
    // system dialog.
    const subscription = AppState.addEventListener('change', state => state === 'background' && voice.stop(false))
    return () => subscription.remove()
  }, [voice])
  return {voice, voiceState}
}
