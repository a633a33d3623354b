import type {StringStorage} from './plainStorage'

export const plainStorage: StringStorage = {
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  mergeItem: async (key, text) =>
    localStorage.setItem(key, JSON.stringify({...JSON.parse(localStorage.getItem(key) || '{}'), ...JSON.parse(text)})),
  removeItem: async key => localStorage.removeItem(key),
  getAllKeys: async () => Object.keys(localStorage),
  multiGet: async keys => keys.map(key => [key, localStorage.getItem(key)]),
}
