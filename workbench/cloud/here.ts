/** Stands for the cloud's own address in its answers, which only the request knows. */
export const HERE = '{here}'

export const pictureOf = (name: string) => `${HERE}/webfrontstatic/sample/${encodeURIComponent(name)}.png`
