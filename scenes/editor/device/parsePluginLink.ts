/**
 * Parses the link to a device's own plug-in, such as "rn://…?mk=Robot-Middle&mn=Robot&ext={…}". Returns undefined if
 * the link names no plug-in.
 */
export function parsePluginLink(link: string): {mk: string; mn: string} | undefined {
  const [query = ''] = (link.split('?')[1] ?? '').split('&ext=')
  const {mk, mn} = Object.fromEntries(query.split('&').map(pair => pair.split('=')))
  return mk && mn ? {mk, mn} : undefined
}
