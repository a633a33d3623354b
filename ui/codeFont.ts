/** The font family whose letters are all equally wide. */
export const codeFont = 'monospace'
