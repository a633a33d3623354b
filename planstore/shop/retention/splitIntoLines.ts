/** Breaks a text into lines, estimating that a letter is 0.4 times as wide as the font size. */
export function splitIntoLines(text: string, maxWidth: number, fontSize: number): string[] {
  const letters = Math.floor(maxWidth / (0.4 * fontSize))
  return text.match(new RegExp(`.{1,${letters}}`, 'gs')) ?? []
}
