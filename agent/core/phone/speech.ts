import {NativeModules} from 'react-native'

interface SpeechEngine {
  initial(language: string): Promise<void>
  startSpeech(): Promise<void>
  stopSpeech(): Promise<void>
  releaseSpeech(): Promise<void>
}

const engine = (): SpeechEngine => NativeModules.MVRCTSpeechEngine

/** Recognises speech while the user speaks; only phones of the mainland do. Elsewhere each call rejects. */
export const speech: SpeechEngine = {
  initial: async language => engine().initial(language),
  startSpeech: async () => engine().startSpeech(),
  stopSpeech: async () => engine().stopSpeech(),
  releaseSpeech: async () => engine().releaseSpeech(),
}
