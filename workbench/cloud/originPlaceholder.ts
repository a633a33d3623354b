/** Placeholder for the server's own address in responses. The address is only known once a request arrives. */
export const ORIGIN_PLACEHOLDER = '{here}'

export const getImageUrl = (name: string) =>
  `${ORIGIN_PLACEHOLDER}/webfrontstatic/sample/${encodeURIComponent(name)}.png`
