import type {Subject, SubjectKind} from '../../core/types'

/** A device is named by its channel and access point, too. */
export function subjectKey(subject: Subject, of: SubjectKind): string {
  if (of !== 'device') return String(subject[`${of}Id`])
  const {deviceId = '', channelId = '', apId = ''} = subject
  return `${deviceId}${channelId}${apId}`
}
