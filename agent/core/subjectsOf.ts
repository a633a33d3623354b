import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Subject} from './types'

/** Fields that are shown in rows or used for searching. */
const words = ['deviceName', 'channelName', 'apName', 'deviceModel', 'name', 'icon', 'picture'] as const

/**
 * Parses the server's list of devices, homes or scenes. Values that a row can't show are removed. All other fields are
 * kept, because a picked entry is sent back in full.
 */
export const subjectsOf = <Row extends Subject>(list: unknown): Row[] =>
  recordsOf<Row>(list).map(row => {
    const odd = words.filter(name => row[name] && typeof row[name] !== 'string')
    return odd.length ? {...row, ...Object.fromEntries(odd.map(name => [name, text(row[name])]))} : row
  })
