/** Returns the objects in an array from the server, without any other entries. Empty if the value isn't an array. */
export function toRecords<T extends object>(list: readonly (T | null | undefined)[] | null | undefined): T[]
export function toRecords<T extends object>(list: unknown): T[]
export function toRecords(list: unknown): object[] {
  return Array.isArray(list) ? list.filter(entry => typeof entry === 'object' && entry !== null) : []
}
