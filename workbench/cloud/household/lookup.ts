import {ApiError} from '../ApiError'
import type {Fields} from '../types'
import type {Device, Family, Household} from './types'

/** Whether two IDs are equal, even if one is a number and the other a string. */
export const isSameId = (one: unknown, other: unknown) => String(one) === String(other)

/** Returns a parameter as a list of records, or an empty list if the parameter isn't a list. */
export const parseList = (value: unknown) => (Array.isArray(value) ? (value as Fields[]) : [])

/** Returns a parameter as a list, because requests may contain a single value instead. */
export const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value])

/** Converts a value to a string, and missing values to an empty one. */
export const toText = (value: unknown) => (value === undefined || value === null ? '' : String(value))

export function getFamily({families}: Household, {familyId}: Fields): Family {
  const family = families.find(each => isSameId(each.familyId, familyId))
  if (!family) throw new ApiError(12100, `unknown home ${familyId}`)
  return family
}

/** Removes empty lists, as real servers do. Returns undefined if no list remains. */
export function omitEmptyLists(lists: Record<string, unknown[]>): Record<string, unknown[]> | undefined {
  const nonEmpty = Object.entries(lists).filter(([, list]) => list.length > 0)
  return nonEmpty.length > 0 ? Object.fromEntries(nonEmpty) : undefined
}

/** Returns the requested home. Throws if the user is only a member, because members may not edit it. */
export function getEditableFamily(household: Household, data: Fields): Family {
  const family = getFamily(household, data)
  if (family.role === 'member') throw new ApiError(12100, `members of ${family.name} may not edit it`)
  return family
}

export const getFamilyDevices = ({devices}: Household, {familyId}: Family) =>
  devices.filter(device => device.familyId === familyId)

export function getDevice({devices}: Household, {deviceId}: Fields): Device {
  const device = devices.find(({record}) => isSameId(record.deviceId, deviceId))
  if (!device) throw new ApiError(15102, `unknown device ${deviceId}`)
  return device
}

/** Returns one page of a list. `cursor` is the index of its first item. */
export function getPage<T>(list: T[], cursor: unknown, limit: unknown) {
  const start = Number(cursor) || 0
  const end = start + (Number(limit) || list.length)
  return {page: list.slice(start, end), next: end < list.length ? String(end) : '', hasMore: end < list.length}
}
