import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Subject, SubjectKind} from './types'

type Fields = Record<string, unknown>

/** Parses the server's list of devices, homes or scenes. */
export function parseSubjects(list: unknown, kind: SubjectKind): Subject[] {
  const parseFields = parsers[kind]
  return toRecords<Fields>(list).map(fullRecord => {
    const {icon, ...record} = fullRecord
    return {...parseFields(fullRecord), link: record.url, record}
  })
}

const parsers: Record<SubjectKind, (record: Fields) => Subject> = {
  device: record => ({
    // The name of a channel or access point takes precedence over that of its device.
    name: parseString(record.channelName) || parseString(record.apName) || parseString(record.deviceName),
    detail: parseString(record.deviceModel),
    image: parseString(record.icon),
    // Some responses use `linkStatus` and others `role`.
    isShared: record.linkStatus === 'share' || record.role === 'share',
    isOffline: record.status === 'offline',
  }),
  family: ({name, role}) => ({name: parseString(name), isShared: role !== 'owner'}),
  scene: ({name, picture}) => ({name: parseString(name), image: parseString(picture)}),
}
