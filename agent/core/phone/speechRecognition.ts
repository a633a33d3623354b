import {NativeModules} from 'react-native'

interface SpeechEngine {
  initial(language: string): Promise<void>
  startSpeech(): Promise<void>
  stopSpeech(): Promise<void>
  releaseSpeech(): Promise<void>
}

const engine = (): SpeechEngine => NativeModules.MVRCTSpeechEngine

/**
 * Recognizes speech while the user is speaking. Available only in the mainland edition; elsewhere every call rejects.
 */
export const speechRecognition: SpeechEngine = {
  initial: async language => engine().initial(language),
  startSpeech: async () => engine().startSpeech(),
  stopSpeech: async () => engine().stopSpeech(),
  releaseSpeech: async () => engine().releaseSpeech(),
}
