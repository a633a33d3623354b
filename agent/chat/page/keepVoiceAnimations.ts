import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import {storage} from '../../core/storage'

const names = ['randomVoice', 'cancelVoice', 'voiceBottomBG'] as const
const headers = {'Cache-Control': 'no-cache', Pragma: 'no-cache'}

/** Loads what a recording plays, where the phone doesn't keep it yet. */
export const keepVoiceAnimations = () =>
  Promise.allSettled(names.map((name, at) => keep(name, `animationData${at + 1}`)))

async function keep(name: (typeof names)[number], key: string): Promise<void> {
  if (await storage.get(key)) return
  const answer = await fetch(getRemoteSourceUri()[name].uri, {headers})
  if (answer.ok) await storage.save(key, await answer.json())
}
