import {emitHostEvent} from '@app/runtime/bridge/hostEvents'
import {NativeModules} from 'react-native'

/** Code in `onTTSPlayStateChanged` events when reading has finished. */
export const TTS_FINISHED = 7

interface SpeechEngine {
  initial(text: string): Promise<void>
  startTTS(text: string): void
  stopTTS(): void
  releaseTTS(): void
}

const engine = (): Partial<SpeechEngine> | undefined => NativeModules.MVRCTTTSSpeechEngine

/** Text-to-speech engine of the phone, shared by all callers. Available only in the mainland edition. */
export const textToSpeech: SpeechEngine = {
  initial: async text => engine()?.initial?.(text),
  startTTS: text => engine()?.startTTS?.(text),
  stopTTS() {
    engine()?.stopTTS?.()
    // Notify the component that started reading, as the engine doesn't always report that it was stopped.
    emitHostEvent('onTTSPlayStateChanged', {code: TTS_FINISHED})
  },
  releaseTTS: () => engine()?.releaseTTS?.(),
}
