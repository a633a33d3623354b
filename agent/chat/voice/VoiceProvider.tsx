import {useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useIsScreenCovered} from '@app/ui/useIsScreenCovered'
import {type ReactNode, useEffect, useState} from 'react'
import {AppState} from 'react-native'
import {isBusy} from '../conversation/chatReducer'
import {useChat, useConversation} from '../conversation/useChat'
import {createVoiceInput} from './createVoiceInput'
import {VoiceContext} from './useVoice'

/** Creates the chat's voice input, which sends recognized speech as a question. */
export function VoiceProvider({children}: {children: ReactNode}) {
  const {send} = useConversation()
  const [voice] = useState(() => createVoiceInput(content => send({content})))
  const isOnline = useChat(chat => chat.online)
  const isAnswerPending = useChat(isBusy)
  const {isInFront} = useRoot()
  const isCovered = useIsScreenCovered() || !isInFront

  useHostEvent('onSpeechResult', voice.handleSpeechResult)
  useEffect(() => {
    voice.open()
    return voice.close
  }, [voice])
  useEffect(() => voice.setOnline(isOnline), [voice, isOnline])

  useEffect(() => {
    // Discard the recording when another question is sent, as the input bar is locked until its answer arrives.
    if (isAnswerPending) voice.discard()
  }, [voice, isAnswerPending])
  useEffect(() => {
    // Discard the recording when another page covers the chat, so that nothing said there is sent as a question.
    if (isCovered) voice.discard()
  }, [voice, isCovered])
  useEffect(() => {
    // Discard the recording when the user leaves the app. `inactive` doesn't count, as iOS also reports it under a
    // system dialog.
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') voice.discard()
    })
    return () => subscription.remove()
  }, [voice])

  return <VoiceContext value={voice}>{children}</VoiceContext>
}
