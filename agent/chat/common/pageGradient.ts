const dark = ['#1F2738', '#2C2C38', '#232530']
const light = ['#DDF2F2', '#FFFFFF', '#E1F3FF']

/** Returns the gradient colors behind the chat and its sheets, from top to bottom. */
export const pageGradient = (darkMode: boolean): readonly string[] => (darkMode ? dark : light)
