import {type BridgeParams, createBridge} from './bridge/hostBridge'
import {isMainland} from './edition'
import {reportError} from './errors/reportError'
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
  clockOffset: {get(): number; learn(serverMinusPhone: number): void}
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
  return descriptor as ClientDescriptor
}

async function askHost(userOptional: boolean | undefined): Promise<void> {
  const userRecord = postNative<BridgeParams | undefined>('common/getUserInfo')
  const [signIn, user] = await Promise.all([
    postNative<BridgeParams>('common/getOauthInfo'),
    userOptional ? userRecord.catch(reportError) : userRecord,
  ])
  Object.assign(session, readSession(signIn, user ?? {}, readClientUA(signIn?.clientUA)))
}

let round: Promise<void> | undefined
let offset = 0

export const session: Session = {
  ...readSession({}, {}, {}),
  refresh({userOptional} = {}) {
    round ??= askHost(userOptional).finally(() => {
      round = undefined
    })
    return round
  },
  clockOffset: {
    get: () => offset,
    learn(serverMinusPhone) {
      offset = serverMinusPhone
    },
  },
}

/** A plug-in's configuration record: its own fields, and the session's as they are when read. `names` adds further names for them. */
export function sessionRecord<T extends object, N extends Record<string, keyof Session> = Record<never, never>>(
  own: T,
  names = {} as N,
): T & Session & {[K in keyof N]: Session[N[K]]} {
  const fields = Object.keys(session).map(field => [field, field])
  const record = {...own}
  for (const [name, field] of [...fields, ...Object.entries(names)] as [string, keyof Session][]) {
    if (!(name in own)) Object.defineProperty(record, name, {enumerable: true, get: () => session[field]})
  }
  return record as T & Session & {[K in keyof N]: Session[N[K]]}
}
