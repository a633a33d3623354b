/** The scenes' texts by locale; only the chosen language loads. */
export const sceneTables: Record<string, () => Promise<Record<string, Record<string, string>>>> = {
  en: async () => ({translation: (await import('./en')).default}),
  zh_CN: async () => ({translation: (await import('./zh_CN')).default}),
}
