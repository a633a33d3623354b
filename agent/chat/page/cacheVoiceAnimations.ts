import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import {storage} from '../../core/storage'

const names = ['randomVoice', 'cancelVoice', 'voiceBottomBG'] as const
const headers = {'Cache-Control': 'no-cache', Pragma: 'no-cache'}

/** Caches the animations that are shown while recording, except those already cached. */
export const cacheVoiceAnimations = () =>
  Promise.allSettled(names.map((name, at) => cacheAnimation(name, `animationData${at + 1}`)))

async function cacheAnimation(name: (typeof names)[number], key: string): Promise<void> {
  if (await storage.get(key)) return
  const answer = await fetch(getRemoteSourceUri()[name].uri, {headers})
  if (answer.ok) await storage.save(key, await answer.json())
}
