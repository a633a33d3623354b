import {NativeModules} from 'react-native'

interface SpeechEngine {
  startTTS(text: string): void
  stopTTS(): void
}

/** The phone's voice. There is one, whoever asks it to read; only phones of the mainland have it. */
export const readAloud: SpeechEngine = {
  startTTS: text => NativeModules.MVRCTTTSSpeechEngine?.startTTS(text),
  stopTTS: () => NativeModules.MVRCTTTSSpeechEngine?.stopTTS(),
}
