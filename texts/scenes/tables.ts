export const sceneTables = {
  en: async () => ({translation: (await import('./en')).default}),
  zh_CN: async () => ({translation: (await import('./zh_CN')).default}),
}
