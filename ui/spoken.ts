let words: Record<string, string> = {}

/** Returns the screen reader label of a control without text, in the app's language once translations have loaded. */
export const spoken = (name: string): string => words[name] ?? name

export const setSpokenWords = (table: Record<string, string>): void => {
  words = table
}
