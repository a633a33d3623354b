/** Splits a text in two at the first separator. Without one, the second part is empty. */
export function splitOnce(text: string, separator: string): [string, string] {
  const index = text.indexOf(separator)
  if (index < 0) return [text, '']
  return [text.slice(0, index), text.slice(index + separator.length)]
}
