/** Decodes URI-encoded text, or returns it unchanged if it can't be decoded. */
export function tryDecode(text: string, decode: (text: string) => string = decodeURIComponent): string {
  try {
    return decode(text)
  } catch {
    return text
  }
}
