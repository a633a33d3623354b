import type {Subject, SubjectKind} from '../../core/types'

/** Returns a unique key. A channel or access point has the ID of its device, so its own ID is added. */
export function getSubjectKey(subject: Subject, of: SubjectKind): string {
  if (of !== 'device') return String(subject[`${of}Id`])
  const {deviceId = '', channelId = '', apId = ''} = subject
  return `${deviceId}${channelId}${apId}`
}
