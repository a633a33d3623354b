const dark = ['#1F2738', '#2C2C38', '#232530']
const light = ['#DDF2F2', '#FFFFFF', '#E1F3FF']

/** Returns the background gradient of the chat screen and its bottom sheets, from top to bottom. */
export const getPageGradient = (darkMode: boolean): readonly string[] => (darkMode ? dark : light)
