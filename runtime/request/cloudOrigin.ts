const local = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?$/

/**
 * Returns the URL for a host that the app names, with or without a scheme. Only requests to the local machine are
 * unencrypted.
 */
export const cloudOrigin = (host: string): string =>
  !host || local.test(host) ? host : `https://${host.replace(/^\w+:\/\//, '')}`

/**
 * Returns the URL for requests of the service plug-ins. On debug hosts, they use a separate port unless the app names
 * one.
 */
export const serviceOrigin = (host: string): string =>
  cloudOrigin(/^[^:]*debug[^:]*$/.test(host) ? `${host}:7443` : host)
