/** Breaks a text into lines by an estimate: a letter is 0.4 times as wide as it is high. */
export function tagLines(text: string, widest: number, fontSize: number): string[] {
  const letters = Math.floor(widest / (0.4 * fontSize))
  return text.match(new RegExp(`.{1,${letters}}`, 'gs')) ?? []
}
