import {NativeModules} from 'react-native'

interface SpeechEngine {
  initial(text: string): Promise<void>
  startTTS(text: string): void
  stopTTS(): void
  releaseTTS(): void
}

const engine = (): Partial<SpeechEngine> | undefined => NativeModules.MVRCTTTSSpeechEngine

/** The phone's voice. There is one, whoever asks it to read; only phones of the mainland have it. */
export const readAloud: SpeechEngine = {
  initial: async text => engine()?.initial?.(text),
  startTTS: text => engine()?.startTTS?.(text),
  stopTTS: () => engine()?.stopTTS?.(),
  releaseTTS: () => engine()?.releaseTTS?.(),
}
