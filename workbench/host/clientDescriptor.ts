import type {Fields, Settings} from './types'

export const clientVersion = '10.0.0'

/** What the host tells the cloud and the plug-ins of app and phone. */
export const readDescriptor = ({language, edition, system}: Settings) => ({
  language,
  timezoneOffset: -new Date().getTimezoneOffset() * 60,
  country: edition === 'mainland' ? 'CN' : 'US',
  project: edition === 'partner' ? 'Kolvetra' : 'Base',
  projectId: 'workbench',
  appid: 'workbench',
  appId: 'workbench',
  clientOS: system,
  clientVersion,
  clientProtocolVersion: clientVersion,
})

export const encodeRecord = (record: Fields): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(record))))

export function decodeRecord(text: string | undefined): Fields {
  const bytes = Uint8Array.from(atob(text ?? ''), character => character.charCodeAt(0))
  return JSON.parse(new TextDecoder().decode(bytes) || '{}')
}
