/**
 * Returns the last part of an untrusted file name without invalid characters, so that the file can't end up outside its
 * folder.
 */
export function sanitizeFileName(name: string): string {
  const lastPart = name.split(/[/\\]/).at(-1) ?? ''
  // biome-ignore lint/suspicious/noControlCharactersInRegex: removes control characters
  const validName = lastPart.replace(/[\u0000-\u001f\u007f:*?"<>|]/g, '').trim()
  // Names such as ".." refer to a folder.
  const hasOnlyDots = /^\.+$/.test(validName)
  return hasOnlyDots ? '' : validName
}
