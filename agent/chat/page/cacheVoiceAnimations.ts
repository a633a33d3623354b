import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import {storage} from '../../core/storage'

/** Names of the animations, and the storage keys under which `useCachedAnimation` finds them. */
const animations = [
  {name: 'randomVoice', storageKey: 'animationData1'},
  {name: 'cancelVoice', storageKey: 'animationData2'},
  {name: 'voiceBottomBG', storageKey: 'animationData3'},
] as const
const headers = {'Cache-Control': 'no-cache', Pragma: 'no-cache'}

/** Caches the animations that are shown while recording, except those already cached. */
export const cacheVoiceAnimations = () => Promise.allSettled(animations.map(cacheAnimation))

async function cacheAnimation({name, storageKey}: (typeof animations)[number]): Promise<void> {
  const cached = await storage.get(storageKey)
  if (cached) return
  const {uri} = getRemoteSourceUri(name)
  const response = await fetch(uri, {headers})
  if (response.ok) await storage.save(storageKey, await response.json())
}
