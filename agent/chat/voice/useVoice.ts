import {createContext, useContext, useSyncExternalStore} from 'react'
import type {VoiceInput} from './createVoiceInput'
import type {VoiceState} from './voiceState'

export const VoiceContext = createContext<VoiceInput | undefined>(undefined)

export function useVoiceInput(): VoiceInput {
  const voice = useContext(VoiceContext)
  if (!voice) throw new Error('useVoiceInput must be used inside a VoiceProvider')
  return voice
}

/**
 * Returns a value selected from the state of the voice input. Select as little as possible, as the state changes every
 * second while the user is recording.
 */
export function useVoice<T>(select: (state: VoiceState) => T): T {
  const {getState, subscribe} = useVoiceInput()
  return useSyncExternalStore(subscribe, () => select(getState()))
}

/** Whether the user is recording a question. */
export const useIsRecording = (): boolean => useVoice(({phase}) => phase === 'recording')
