let words: Record<string, string> = {}

/** What a screen reader calls a control that shows no text: in the app's language, once the texts are there. */
export const spoken = (name: string): string => words[name] ?? name

export const setSpokenWords = (table: Record<string, string>): void => {
  words = table
}
