import {type BridgeParams, createBridge} from './bridge/hostBridge'
import {hostPath} from './bridge/hostPath'
import {isMainland} from './edition/edition'
import {reportError} from './errors/reportError'
import {clockOffset, hearHostOffset} from './request/clockOffset'
import {decryptByBase64} from './request/codec'

/** What the host tells of the app and the phone, as the Base64 text `clientUA`. */
export interface ClientDescriptor {
  language?: string
  /** Seconds east of UTC. */
  timezoneOffset?: number
  projectId?: string
  appid?: string
  clientVersion?: string
  clientProtocolVersion?: string
  [field: string]: unknown
}

interface SessionFields {
  readonly host: string
  readonly username: string
  readonly password: string
  readonly clientUA: string
  readonly userId: string
  readonly lang: string
  readonly clientVersion: string
  readonly clientProtocolVersion: string
  readonly frontResourceHost: string
  readonly appid: string
  readonly isTestHost: boolean
  /** The host's own records, with all that they hold. */
  readonly signIn: BridgeParams
  readonly user: BridgeParams
  readonly client: ClientDescriptor
}

/** The sign-in record of a script context, as the host last gave it. */
export interface Session extends SessionFields {
  /** Asks the host anew: one round at a time, shared by all callers. `userOptional`: a missing user record is reported only. */
  refresh(options?: {userOptional?: boolean | undefined}): Promise<void>
  /** Milliseconds from the phone's clock to the server's. */
  readonly clockOffset: typeof clockOffset
}

const postNative = createBridge({style: 'uri'})
const text = (value: unknown) => (value ? String(value) : '')
const versionNumber = (value: unknown) => text(value).replace(/[^\d.]/g, '')

function readSession(signIn: BridgeParams, user: BridgeParams, client: ClientDescriptor): SessionFields {
  const host = text(signIn.host)
  return {
    host,
    username: text(signIn.username),
    password: text(signIn.password),
    clientUA: text(signIn.clientUA),
    userId: text(user.userId),
    lang: text(client.language),
    clientVersion: versionNumber(client.clientVersion),
    clientProtocolVersion: versionNumber(client.clientProtocolVersion),
    frontResourceHost: text(signIn.frontResourceHost),
    appid: text(client.appid),
    isTestHost: host.includes(isMainland() ? 'func' : 'testing'),
    signIn,
    user,
    client,
  }
}

/** Opens the host's descriptor of app and phone. */
export function readClientUA(clientUA: unknown): ClientDescriptor {
  const descriptor = decryptByBase64(text(clientUA))
  if (typeof descriptor !== 'object' || !descriptor) throw new Error("The host's clientUA is unreadable")
  const client = descriptor as ClientDescriptor
  // Android phones say "iw" for Hebrew.
  return {...client, language: text(client.language).replace(/^iw/, 'he')}
}

const forgetting = new Set<() => void>()

/** Hears that somebody else is signed in, or nobody: what is held in memory alone is emptied then. */
export function onOtherUser(forget: () => void): () => void {
  forgetting.add(forget)
  return () => void forgetting.delete(forget)
}

async function askHost(userOptional: boolean | undefined): Promise<void> {
  const userRecord = postNative<BridgeParams | undefined>(hostPath('common/getUserInfo'))
  const [signIn, user] = await Promise.all([
    postNative<BridgeParams>(hostPath('common/getOauthInfo')),
    userOptional ? userRecord.catch(reportError) : userRecord,
  ])
  const {userId} = session
  // A record that did not come says nothing of who it is.
  const known = user ?? (text(signIn?.username) === session.username ? session.user : {})
  Object.assign(session, readSession(signIn, known, readClientUA(signIn?.clientUA)))
  hearHostOffset(signIn.offsetTime)
  if (session.userId !== userId) for (const forget of forgetting) forget()
}

let round: Promise<void> | undefined

export const session: Session = {
  ...readSession({}, {}, {}),
  refresh({userOptional} = {}) {
    round ??= askHost(userOptional).finally(() => {
      round = undefined
    })
    return round
  },
  clockOffset,
}

type SessionRecord<T, N extends Record<string, keyof Session>> = T & Session & {[K in keyof N]: Session[N[K]]}

/**
 * A plug-in's configuration record: its own fields, and the session's as they are when read. `names` adds further names
 * for them. A getter among its own fields computes from the whole record, each time that it is read.
 */
export function sessionRecord<T extends object, N extends Record<string, keyof Session> = Record<never, never>>(
  own: T & ThisType<SessionRecord<T, N>>,
  names = {} as N,
): SessionRecord<T, N> {
  const fields = Object.keys(session).map(field => [field, field])
  const record = Object.defineProperties({}, Object.getOwnPropertyDescriptors(own))
  for (const [name, field] of [...fields, ...Object.entries(names)] as [string, keyof Session][]) {
    if (!(name in own)) Object.defineProperty(record, name, {enumerable: true, get: () => session[field]})
  }
  return record as SessionRecord<T, N>
}
