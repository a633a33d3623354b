import AsyncStorage from '@react-native-async-storage/async-storage'

/** Key-value storage for strings. */
export interface StringStorage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  /** Merges a JSON object into the stored one. */
  mergeItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
  getAllKeys(): Promise<readonly string[]>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
}

/** The phone's key-value storage, shared by all plug-ins. */
export const plainStorage: StringStorage = AsyncStorage
