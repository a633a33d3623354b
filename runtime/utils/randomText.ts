const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

const draw = (length: number, characters: string): string =>
  Array.from({length}, () => characters[Math.floor(Math.random() * characters.length)]).join('')

/** For names that must be new, not secret. Without 0, which reads like O. */
export const randomString = (length = 32): string => draw(length || 32, `${LETTERS}123456789`)

export const getRandomNum = (length = 20): string => draw(length, `0123456789${LETTERS}`)
