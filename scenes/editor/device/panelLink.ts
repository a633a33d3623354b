/** The plug-in that a device's link names: "rn://…?mk=Robot-Middle&mn=Robot&ext={…}". Nothing where it names none. */
export function panelLink(link: string): {mk: string; mn: string} | undefined {
  const [query = ''] = (link.split('?')[1] ?? '').split('&ext=')
  const {mk, mn} = Object.fromEntries(query.split('&').map(pair => pair.split('=')))
  return mk && mn ? {mk, mn} : undefined
}
