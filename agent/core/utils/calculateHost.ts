import {isMainland} from '@app/runtime/edition'

/** Which of the makers' clouds a host name belongs to. */
export function calculateHost(host: string): 'dvl' | 'test' | 'online' {
  if (!isMainland()) return 'online'
  if (/dvl|dev|debug/.test(host)) return 'dvl'
  return /func|test/.test(host) ? 'test' : 'online'
}
