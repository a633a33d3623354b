import type {Phone} from '../createPhone'

const CHARACTER_MS = 40
const FAILED = 5
const FINISHED = 7

/** Creates a text-to-speech engine that makes no sound but takes as long as real speech. */
export function createTextToSpeech(phone: Phone) {
  let reading: ReturnType<typeof setTimeout> | undefined
  return {
    addListener() {},
    removeListeners() {},
    initial: async (_text: string) => {},
    startTTS(text: string) {
      clearTimeout(reading)
      const fails = phone.takeFault('reading')
      const finish = () => phone.send('onTTSPlayStateChanged', {code: fails ? FAILED : FINISHED})
      reading = setTimeout(finish, fails ? 0 : text.length * CHARACTER_MS)
    },
    stopTTS: () => clearTimeout(reading),
    releaseTTS: () => clearTimeout(reading),
  }
}
