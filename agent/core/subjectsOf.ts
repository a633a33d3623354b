import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Subject} from './types'

/** What rows show and searches look through. */
const words = ['deviceName', 'channelName', 'apName', 'deviceModel', 'name', 'icon', 'picture'] as const

/** The devices, homes or scenes in a list of the server's. What a row can't show is gone; the rest stays, since a picked one goes back whole. */
export const subjectsOf = <Row extends Subject>(list: unknown): Row[] =>
  recordsOf<Row>(list).map(row => {
    const odd = words.filter(name => row[name] && typeof row[name] !== 'string')
    return odd.length ? {...row, ...Object.fromEntries(odd.map(name => [name, text(row[name])]))} : row
  })
