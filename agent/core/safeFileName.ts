/** The last part of a name from outside, without what no file name may hold: it can't leave its folder. */
export function safeFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? ''
  // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what is taken out
  const safe = last.replace(/[\u0000-\u001f\u007f:*?"<>|]/g, '').trim()
  return /^\.+$/.test(safe) ? '' : safe
}
