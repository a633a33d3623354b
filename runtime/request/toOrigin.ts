const localOrigin = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?$/

/** Returns the origin of a host, which may be given with or without a scheme. Only a local one can use HTTP. */
export function toOrigin(host: string): string {
  if (!host || localOrigin.test(host)) return host
  const hostWithoutScheme = host.replace(/^\w+:\/\//, '')
  return `https://${hostWithoutScheme}`
}

/** Returns the origin for requests of the service plug-ins. On debug hosts, they use port 7443 by default. */
export function toServiceOrigin(host: string): string {
  // With a colon, the host already has a port or a scheme.
  const needsDebugPort = host.includes('debug') && !host.includes(':')
  return toOrigin(needsDebugPort ? `${host}:7443` : host)
}
