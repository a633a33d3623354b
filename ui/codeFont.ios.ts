export const codeFont = 'ui-monospace'
