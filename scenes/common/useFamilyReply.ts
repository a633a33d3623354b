import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useApp} from '../core/appModel'
import {storage} from '../core/storage'
import {reuse} from './reuse'

interface FamilySource<T> {
  /** The current family without one. */
  familyId?: string
  /** Where the phone keeps the last reply, "FamilyId" standing for the family; without it none is kept. */
  key?: string
  ask(familyId: string): Promise<unknown>
  /** Throws when a reply is of no use. */
  read(reply: unknown, familyId: string): T | Promise<T>
  /** A kept reply in which there is nothing to see counts as none. */
  isEmpty?(value: T): boolean
}

interface Known<T> {
  /** Nothing until something is known of the current family. */
  value?: T
  from?: 'cache' | 'network'
  status?: 'loading' | 'ready' | 'failed'
  /** Another number for each load that the server has answered, or failed to. */
  ended?: number
}

export interface FamilyReply<T> extends Known<T> {
  reload(): Promise<void>
  change(change: (value: T) => T): void
}

/**
 * What the server says of a family: at once as the phone kept it, then anew. A reply that comes too late, for
 * another family or behind a newer one, never reaches the screen, and a failure leaves there what it finds.
 */
export function useFamilyReply<T>(source: FamilySource<T>): FamilyReply<T> {
  const familyId = useApp(app => source.familyId ?? app.familyId)
  const role = useApp(app => (source.familyId === undefined ? app.role : undefined))
  const [known, setKnown] = useState<Known<T> & {familyId?: string}>({})
  const latest = useRef(0)

  async function load(isFirst: boolean) {
    const turn = ++latest.current
    const tell = (news: Known<T>) => {
      if (turn === latest.current) setKnown(now => ({...renewed(now.familyId === familyId ? now : {}, news), familyId}))
    }
    const hasFamily = Boolean(familyId) && familyId !== '-1'
    const answer = hasFamily && askServer(source, familyId)
    if (isFirst) tell(await readKept(source, familyId))
    tell({status: hasFamily ? 'loading' : 'ready'})
    if (answer) tell({...(await answer), ended: turn})
  }

  const start = useEffectEvent(() => load(true))
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another role the server may say something else
  useEffect(() => {
    void start()
  }, [familyId, role])

  const reload = () => load(false)
  const change = (change: (value: T) => T) =>
    setKnown(now => (now.familyId === familyId && now.value !== undefined ? {...now, value: change(now.value)} : now))
  return {...(known.familyId === familyId && known), reload, change}
}

const renewed = <T>(now: Known<T>, news: Known<T>): Known<T> =>
  news.value === undefined ? {...now, ...news} : {...now, ...news, value: reuse(now.value, news.value)}

const placeOf = (key: string, familyId: string) => key.replace('FamilyId', familyId)

async function readKept<T>({key, read, isEmpty}: FamilySource<T>, familyId: string): Promise<Known<T>> {
  try {
    const kept = key ? await storage.get(placeOf(key, familyId)) : null
    const value = kept ? await read(kept, familyId) : undefined
    return value === undefined || isEmpty?.(value) ? {} : {value, from: 'cache'}
  } catch (failure) {
    reportError(failure)
    return {}
  }
}

async function askServer<T>({key, ask, read}: FamilySource<T>, familyId: string): Promise<Known<T>> {
  try {
    const reply = await ask(familyId)
    const value = await read(reply, familyId)
    if (key) storage.save(placeOf(key, familyId), reply).catch(reportError)
    return {value, from: 'network', status: 'ready'}
  } catch (failure) {
    reportError(failure)
    return {status: 'failed'}
  }
}
