import type {Phone} from '../createPhone'

const WORD_MS = 300
const sentence = 'turn on the lights in the kitchen'.split(' ')
const RECOGNIZED = 8

/** Creates a speech recognition engine that always recognizes the same sentence, word by word. */
export function createSpeechRecognizer(phone: Phone) {
  let timer: ReturnType<typeof setInterval> | undefined
  const stopSpeech = async () => clearInterval(timer)
  return {
    addListener() {},
    removeListeners() {},
    initial: async (_language: string) => {},
    async startSpeech() {
      if (phone.takeFault('speech')) throw new Error('speech recognition failed to start')
      let words = 0
      clearInterval(timer)
      timer = setInterval(() => {
        words = Math.min(words + 1, sentence.length)
        phone.send('onSpeechResult', {code: RECOGNIZED, result: sentence.slice(0, words).join(' ')})
      }, WORD_MS)
    },
    stopSpeech,
    releaseSpeech: stopSpeech,
  }
}
