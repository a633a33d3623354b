import {toOrigin, toServiceOrigin} from '../request/toOrigin'
import {session} from '../session'

/** Server, user and client data that payments need. */
export interface ClientInfo {
  /** Server origin, including the scheme. */
  host: string
  H5_VAS_HOST: string
  clientUA: string
  username: string
  password: string
  language: string
  clientVersion: string
  clientProtocolVersion: string
  frontResourceHost: string
  userId: string
  appid: string
  env: 'test' | 'online'
  IMAGE_BASE_URL: string
  /** URL of the plug-in's image folder. */
  imgPackUri: string
  /** The host's original sign-in record. */
  _origin: Record<string, unknown>
}

type GetClientInfo = (plugin?: {name?: string}, resourcePath?: string) => Promise<ClientInfo>

export const getClientInfoMainland: GetClientInfo = (plugin, resourcePath) =>
  fetchClientInfo('func', plugin, resourcePath)
export const getClientInfoOversea: GetClientInfo = (plugin, resourcePath) =>
  fetchClientInfo('testing', plugin, resourcePath)

/** Collects the client info. `testWord` is part of every test server's host name. */
async function fetchClientInfo(
  testWord: string,
  plugin: {name?: string} = {},
  resourcePath = 'app',
): Promise<ClientInfo> {
  await session.refresh()
  const {clientUA, username, password, lang, clientVersion, clientProtocolVersion, userId, appid, signIn} = session
  const host = toServiceOrigin(session.host)
  const images = toOrigin(session.frontResourceHost)
  return {
    host,
    H5_VAS_HOST: host,
    clientUA,
    username,
    password,
    language: lang,
    clientVersion,
    clientProtocolVersion,
    frontResourceHost: session.frontResourceHost,
    userId,
    appid,
    env: host.includes(testWord) ? 'test' : 'online',
    IMAGE_BASE_URL: images,
    imgPackUri: plugin.name ? `${images}/webfrontstatic/${appid}/${plugin.name}/${resourcePath}` : '',
    _origin: signIn,
  }
}
