/** The name under which an offered file is stored. Whatever the server calls it, it stays in the download folder. */
export function fileName(offered: string, address: string): string {
  const own = lastSegment(address.split('?')[0] ?? '')
  const extension = extensionOf(own)
  const name = lastSegment(offered) || own || `download_${Date.now()}`
  if (extensionOf(name)) return name
  return extension ? `${name}.${extension}` : name
}

/** Behind the last separator, without what no file name may hold. */
function lastSegment(path: string): string {
  const segment = path.split(/[/\\]/).at(-1) ?? ''
  // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what is taken out
  const name = segment.replace(/[\u0000-\u001f\u007f:*?"<>|]/g, '').trim()
  return /^\.+$/.test(name) ? '' : name
}

const extensionOf = (name: string) => /\.([^.]+)$/.exec(name)?.[1]?.toLowerCase()
