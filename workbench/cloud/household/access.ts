import {Refusal} from '../Refusal'
import type {Fields} from '../types'
import type {Device, Family, Household} from './types'

/** Whether two IDs are equal, even if one is a number and the other a string. */
export const sameId = (one: unknown, other: unknown) => String(one) === String(other)

export const listOf = (value: unknown) => (Array.isArray(value) ? (value as Fields[]) : [])

export function familyOf({families}: Household, {familyId}: Fields): Family {
  const family = families.find(each => sameId(each.familyId, familyId))
  if (!family) throw new Refusal(12100, `no home ${familyId}`)
  return family
}

/** Removes empty lists, as the server does. Returns undefined if no list remains. */
export function listsTold(lists: Record<string, unknown[]>): Record<string, unknown[]> | undefined {
  const told = Object.entries(lists).filter(([, list]) => list.length > 0)
  return told.length > 0 ? Object.fromEntries(told) : undefined
}

/** Returns the requested home if the user may edit it, as its owner or an administrator. Members are refused. */
export function ownFamilyOf(home: Household, data: Fields): Family {
  const family = familyOf(home, data)
  if (family.role === 'member') throw new Refusal(12100, `a member of ${family.name} may not edit it`)
  return family
}

export const devicesOf = ({devices}: Household, {familyId}: Family) =>
  devices.filter(device => device.familyId === familyId)

export function deviceOf({devices}: Household, {deviceId}: Fields): Device {
  const device = devices.find(({record}) => sameId(record.deviceId, deviceId))
  if (!device) throw new Refusal(15102, `no device ${deviceId}`)
  return device
}

/** Returns one page of a list. The cursor is the index at which the next page starts. */
export function pageOf<T>(list: T[], cursor: unknown, limit: unknown) {
  const start = Number(cursor) || 0
  const end = start + (Number(limit) || list.length)
  return {page: list.slice(start, end), next: end < list.length ? String(end) : '', hasMore: end < list.length}
}
