import type {Subject, SubjectKind} from '../../core/types'

/**
 * Returns a key that tells channels and access points apart from their device. Not unique in a list of faulty devices,
 * which lists a device once per fault.
 */
export function getSubjectKey(subject: Subject, subjectKind: SubjectKind): string {
  if (subjectKind !== 'device') return String(subject[`${subjectKind}Id`])
  const {deviceId = '', channelId = '', apId = ''} = subject
  return `${deviceId}${channelId}${apId}`
}
