import type {Subject, SubjectKind} from '../../core/types'

/**
 * Returns a key that tells channels and access points apart from their device. Not unique in a list of faulty devices,
 * which lists a device once per fault.
 */
export function getSubjectKey(subject: Subject, of: SubjectKind): string {
  if (of !== 'device') return String(subject[`${of}Id`])
  const {deviceId = '', channelId = '', apId = ''} = subject
  return `${deviceId}${channelId}${apId}`
}
