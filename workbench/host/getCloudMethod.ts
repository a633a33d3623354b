/** Returns the server method that a request's URL contains, or undefined if the request isn't for the server. */
export const getCloudMethod = (url: string): string | undefined => /\/pcs\/(?:v\d+\/)?([^?]+)/.exec(url)?.[1]
