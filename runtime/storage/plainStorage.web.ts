import type {StringStorage} from './plainStorage'

export const plainStorage: StringStorage = {
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  async mergeItem(key, text) {
    const storedFields = JSON.parse(localStorage.getItem(key) || '{}')
    const newFields = JSON.parse(text)
    localStorage.setItem(key, JSON.stringify({...storedFields, ...newFields}))
  },
  removeItem: async key => localStorage.removeItem(key),
  getAllKeys: async () => Object.keys(localStorage),
  multiGet: async keys => keys.map(key => [key, localStorage.getItem(key)]),
}
