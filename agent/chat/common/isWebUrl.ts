/** Whether a URL starts with "http://" or "https://". */
export const isWebUrl = (url: string): boolean => /^https?:\/\//i.test(url)
