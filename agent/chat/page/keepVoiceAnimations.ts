import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import {storage} from '../../core/storage'

const names = ['randomVoice', 'cancelVoice', 'voiceBottomBG'] as const
const headers = {'Cache-Control': 'no-cache', Pragma: 'no-cache'}

/** Downloads and stores the animations of a recording, except those that are already stored. */
export const keepVoiceAnimations = () =>
  Promise.allSettled(names.map((name, at) => keep(name, `animationData${at + 1}`)))

async function keep(name: (typeof names)[number], key: string): Promise<void> {
  if (await storage.get(key)) return
  const answer = await fetch(getRemoteSourceUri()[name].uri, {headers})
  if (answer.ok) await storage.save(key, await answer.json())
}
