import {reportError} from '@app/runtime/errors/reportError'
import {createStorage} from '@app/runtime/storage/createStorage'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useApp} from '../core/appModel'
import {sceneModuleConfig} from '../core/sceneModuleConfig'
import {reuse} from './reuse'

interface FamilySource<T> {
  /** Where the phone keeps the last reply; "FamilyId" in it stands for the family. */
  key: string
  ask(familyId: string): Promise<unknown>
  /** Throws when a reply is of no use. */
  read(reply: unknown, familyId: string): T
}

interface Known<T> {
  /** Nothing until something is known of the current family. */
  value?: T
  from?: 'cache' | 'network'
  /** `alone`: there is no family to ask for. */
  status?: 'asking' | 'ready' | 'failed' | 'alone'
}

export interface FamilyReply<T> extends Known<T> {
  reload(): Promise<void>
  change(change: (value: T) => T): void
}

/**
 * What the server says of the current family: at once as the phone kept it, then anew. A reply that comes too late, for
 * another family or behind a newer one, never reaches the screen, and a failure leaves there what it finds.
 */
export function useFamilyReply<T>({key, ask, read}: FamilySource<T>): FamilyReply<T> {
  const familyId = useApp(app => app.familyId)
  const role = useApp(app => app.role)
  const [known, setKnown] = useState<Known<T> & {familyId?: string}>({})
  const latest = useRef(0)

  async function load(isFirst: boolean) {
    const load = ++latest.current
    const tell = (news: Known<T>) => {
      if (load !== latest.current) return
      setKnown(now => {
        const before = now.familyId === familyId ? now : {}
        return {...before, ...news, ...('value' in news && {value: reuse(before.value, news.value)}), familyId}
      })
    }
    const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
    const place = key.replace('FamilyId', familyId)
    const hasFamily = Boolean(familyId) && familyId !== '-1'

    const kept = isFirst ? await storage.get(place) : null
    try {
      if (kept) tell({value: read(kept, familyId), from: 'cache'})
    } catch (failure) {
      reportError(failure)
    }
    tell({status: hasFamily ? 'asking' : 'alone'})
    if (!hasFamily) return
    try {
      const reply = await ask(familyId)
      tell({value: read(reply, familyId), from: 'network', status: 'ready'})
      storage.save(place, reply).catch(reportError)
    } catch (failure) {
      reportError(failure)
      tell({status: 'failed'})
    }
  }

  const start = useEffectEvent(() => load(true))
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another role the server may say something else
  useEffect(() => {
    void start()
  }, [familyId, role])

  return {
    ...(known.familyId === familyId && known),
    reload: () => load(false),
    change: change =>
      setKnown(now =>
        now.familyId === familyId && now.value !== undefined ? {...now, value: change(now.value)} : now,
      ),
  }
}
