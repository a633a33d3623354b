/**
 * Returns the last part of an untrusted file name without invalid characters, so that the file can't end up outside its
 * folder.
 */
export function sanitizeFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? ''
  // biome-ignore lint/suspicious/noControlCharactersInRegex: removes control characters
  const safe = last.replace(/[\u0000-\u001f\u007f:*?"<>|]/g, '').trim()
  return /^\.+$/.test(safe) ? '' : safe
}
