const local = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?$/

/** Returns the origin of a host, which may be given with or without a scheme. Only a local one can use HTTP. */
export const toOrigin = (host: string): string =>
  !host || local.test(host) ? host : `https://${host.replace(/^\w+:\/\//, '')}`

/** Returns the origin for requests of the service plug-ins. On debug hosts, they usually use port 7443. */
export const toServiceOrigin = (host: string): string =>
  toOrigin(/^[^:]*debug[^:]*$/.test(host) ? `${host}:7443` : host)
