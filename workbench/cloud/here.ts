/** Placeholder in responses for the server's own address, which is only known from the request. */
export const HERE = '{here}'

export const pictureOf = (name: string) => `${HERE}/webfrontstatic/sample/${encodeURIComponent(name)}.png`
