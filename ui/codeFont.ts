export const codeFont = 'monospace'
