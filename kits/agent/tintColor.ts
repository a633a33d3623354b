export const tintColor = '#F18D00'
