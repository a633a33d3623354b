/** The agent's texts by locale; only the chosen language loads. */
export const agentTables = {
  en: async () => ({translation: (await import('./en')).default}),
  zh_CN: async () => ({translation: (await import('./zh_CN')).default}),
}
