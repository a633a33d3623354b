const local = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?$/

/** The address of a host that the app names, with or without scheme. Only this machine is spoken to in the clear. */
export const cloudOrigin = (host: string): string =>
  !host || local.test(host) ? host : `https://${host.replace(/^\w+:\/\//, '')}`

/** The same for requests of the service plug-ins: debug hosts serve them on a port of its own, unless the app names one. */
export const serviceOrigin = (host: string): string =>
  cloudOrigin(/^[^:]*debug[^:]*$/.test(host) ? `${host}:7443` : host)
