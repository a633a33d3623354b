import {type BridgeParams, createBridge} from './bridge/hostBridge'
import {hostPath} from './bridge/hostPath'
import {isMainland} from './edition/edition'
import {reportError} from './errors/reportError'
import {clockOffset, hearHostOffset} from './request/clockOffset'
import {decryptByBase64} from './request/codec'

/** Data about the app and the phone, which the host sends as the Base64 string `clientUA`. */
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
  /** The host's complete records, including fields without a property above. */
  readonly signIn: BridgeParams
  readonly user: BridgeParams
  readonly client: ClientDescriptor
}

/** Sign-in data of a JavaScript context, as last received from the host. */
export interface Session extends SessionFields {
  /**
   * Fetches the session from the host again. Concurrent callers share one request. With `userOptional`, a missing user
   * record is only logged.
   */
  refresh(options?: {userOptional?: boolean | undefined}): Promise<void>
  /** Offset of the server's clock from the phone's, in milliseconds. */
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

/** Decodes the host's data about the app and the phone. */
export function readClientUA(clientUA: unknown): ClientDescriptor {
  const descriptor = decryptByBase64(text(clientUA))
  if (typeof descriptor !== 'object' || !descriptor) throw new Error("The host's clientUA is unreadable")
  const client = descriptor as ClientDescriptor
  // Android reports Hebrew by its old code "iw".
  return {...client, language: text(client.language).replace(/^iw/, 'he')}
}

const forgetting = new Set<() => void>()

/**
 * Calls `forget` when another user signs in or the user signs out, to clear data held only in memory. Returns a
 * function that removes the listener.
 */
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
  // If the user record is missing, keep the known one as long as the username is the same.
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
 * Creates a plug-in's configuration record from its own fields and the session's current values. `names` adds aliases
 * for session fields. Getters among the plug-in's own fields can use the whole record and are evaluated on each read.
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
