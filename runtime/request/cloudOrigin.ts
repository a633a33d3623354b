const local = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(:\d+)?$/

/** The cloud's address from a host name, with or without scheme. Only this machine is spoken to in the clear. */
export const cloudOrigin = (host: string): string =>
  local.test(host) ? host : `https://${host.replace(/^\w+:\/\//, '')}`
