import type {Subject, SubjectKind} from '../../core/types'

/** Returns a unique key. The key of a device also includes its channel and access point IDs. */
export function subjectKey(subject: Subject, of: SubjectKind): string {
  if (of !== 'device') return String(subject[`${of}Id`])
  const {deviceId = '', channelId = '', apId = ''} = subject
  return `${deviceId}${channelId}${apId}`
}
