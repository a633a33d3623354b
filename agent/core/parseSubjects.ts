import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Subject} from './types'

/** Fields that must be strings, because rows show them or the search compares them. */
const textFields = ['deviceName', 'channelName', 'apName', 'deviceModel', 'name', 'icon', 'picture'] as const

/**
 * Parses the server's list of devices, homes or scenes. Only text fields are converted. All others are kept as they
 * are, because a picked entry is sent back in full.
 */
export const parseSubjects = <Row extends Subject>(list: unknown): Row[] =>
  toRecords<Row>(list).map(row => {
    const odd = textFields.filter(name => row[name] && typeof row[name] !== 'string')
    return odd.length ? {...row, ...Object.fromEntries(odd.map(name => [name, parseString(row[name])]))} : row
  })
