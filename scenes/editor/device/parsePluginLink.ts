/**
 * Parses the link to a device's own plug-in, such as "rn://…?mk=Robot-Middle&mn=Robot&ext={…}". Returns undefined if
 * the link names no plug-in.
 */
export function parsePluginLink(link: string): {mk: string; mn: string} | undefined {
  const [, query = ''] = link.split('?')
  const [queryBeforeExt = ''] = query.split('&ext=')
  const fields = queryBeforeExt.split('&').map(field => field.split('='))
  const {mk, mn} = Object.fromEntries(fields)
  return mk && mn ? {mk, mn} : undefined
}
