const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

const pickRandomCharacters = (length: number, characters: string): string =>
  Array.from({length}, () => characters[Math.floor(Math.random() * characters.length)]).join('')

/** Returns a random string for names that must be unique but don't have to be secret. Omits 0, which looks like O. */
export const randomString = (length = 32): string => pickRandomCharacters(length || 32, `${LETTERS}123456789`)

export const getRandomNum = (length = 20): string => pickRandomCharacters(length, `0123456789${LETTERS}`)
