import AsyncStorage from '@react-native-async-storage/async-storage'

/** Texts by key. */
export interface TextStorage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  /** Lays the record that a JSON text holds over the stored one. */
  mergeItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
  getAllKeys(): Promise<readonly string[]>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
}

/** The phone's one key-value storage, which all plug-ins share. */
export const plainStorage: TextStorage = AsyncStorage
